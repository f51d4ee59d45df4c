import { action, computed, makeObservable, observable, observableRef } from 'mobx';

import type { RequestError } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { UserPreferenceKeys } from '../../ground/storage';

/** Each holds what the person typed, and an empty text once it was cleared. */
export interface Hobby {
  smokingAge?: string;
  /** Cigarettes a day. */
  smokingAmount?: string;
  drinkingAge?: string;
  /** Grams of alcohol a day. */
  drinkingAmount?: string;
  /** Of the preferred drinks, in percent of alcohol. */
  concentration?: string;
}

export interface DietHabit {
  highSalt?: boolean;
  highFat?: boolean;
  highSugar?: boolean;
  highPurine?: boolean;
  lightDiet?: boolean;
}

export interface DiseaseEntry {
  /** "health_tags:" and the tag's id; no two entries share one. */
  term_ref: string;
  /** The name that people see. */
  value: string;
  /** YYYY-MM-DD. */
  start_date?: string;
}

/** The archive as the server keeps it. Fields that the app does not know are kept, but never sent back. */
export interface HealthArchive {
  hobby?: Hobby;
  diet_habit?: DietHabit;
  diseases?: DiseaseEntry[];
}

/**
 * The account's health archive. The last one received stays at hand for a start without a line.
 * Wait for one change of the diseases before you start the next: each sends the whole list.
 */
export class HealthInfo {
  readonly session: Session;
  loaded = false;
  diseases: DiseaseEntry[] = [];
  _healthInfo: HealthArchive | null = null;
  private acceptedSaves = 0;

  constructor({ session }: { session: Session }) {
    this.session = session;
    makeObservable<this, 'hold'>(this, {
      loaded: observable,
      diseases: observable,
      _healthInfo: observableRef,
      hobby: computed,
      dietHabit: computed,
      hold: action,
    });
    const saved = session.preferences.getItem<HealthArchive>(UserPreferenceKeys.USER_HEALTH_INFO);
    if (saved) this.hold(saved);
    void this.load();
  }

  get uid() {
    return this.session.uid;
  }

  get hobby(): Hobby {
    return this._healthInfo?.hobby ?? {};
  }

  get dietHabit(): DietHabit {
    return this._healthInfo?.diet_habit ?? {};
  }

  /** Never fails: without an answer the archive stays as it is. */
  async load() {
    const { acceptedSaves } = this;
    const archive = await this.fetch();
    // An answer from before a save would bring back the list without the new disease, and the next save would send it.
    if (archive && acceptedSaves === this.acceptedSaves) await this._loadHealthInfo(archive);
  }

  /** Replaces one field of the archive, whole. */
  async update<Key extends keyof HealthArchive>(key: Key, value: HealthArchive[Key]) {
    if (!this._healthInfo) throw new Error('Cannot update when not loaded');
    await this.session.requestHealthCenterApi(this.path, { request: { method: 'PATCH', body: { [key]: value } } });
    this.acceptedSaves++;
    await this._loadHealthInfo({ ...this._healthInfo, [key]: value });
  }

  async addDisease(entry: DiseaseEntry) {
    if (this.listed.some(({ term_ref }) => term_ref === entry.term_ref)) throw new Error(`${entry.term_ref}已存在`);
    await this.update('diseases', [...this.listed, entry]);
  }

  /** Fields that the entry lacks stay as they are. */
  async updateDisease(entry: Partial<DiseaseEntry> & Pick<DiseaseEntry, 'term_ref'>) {
    const index = this.listed.findIndex(({ term_ref }) => term_ref === entry.term_ref);
    await this.update(
      'diseases',
      this.listed.map((listed, at) => (at === index ? { ...listed, ...entry } : listed)),
    );
  }

  async deleteDisease(entry: Pick<DiseaseEntry, 'term_ref'>) {
    const index = this.listed.map(({ term_ref }) => term_ref).lastIndexOf(entry.term_ref);
    await this.update(
      'diseases',
      this.listed.filter((_, at) => at !== index),
    );
  }

  async _loadHealthInfo(archive: HealthArchive) {
    // An answer after the sign-out must not bring the person's diseases back to the phone.
    if (this.session.ended) return;
    this.hold(archive);
    await this.session.preferences
      .setItem(UserPreferenceKeys.USER_HEALTH_INFO, archive)
      .catch((error: unknown) => console.error('Failed to save the health archive', error));
  }

  private hold(archive: HealthArchive) {
    this._healthInfo = archive;
    this.diseases = [...(archive.diseases ?? [])];
    this.loaded = true;
  }

  private async fetch(): Promise<HealthArchive | undefined> {
    try {
      return await this.session.requestHealthCenterApi<HealthArchive>(this.path);
    } catch (error) {
      if ((error as RequestError).code === 'NotFound') return {}; // nobody has written into it yet
      console.error(`Load health archive failed with uid ${this.uid}`, error);
    }
  }

  private get listed() {
    return this._healthInfo?.diseases ?? [];
  }

  private get path() {
    return `/users/${this.uid}/health_info`;
  }
}
