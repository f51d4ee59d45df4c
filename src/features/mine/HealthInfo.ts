import { ServerDocument } from '../../ground/documents/ServerDocument';
import { flag, listOf, recordOf, text, type Read } from '../../ground/readers';
import type { RequestError } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { UserPreferenceKeys } from '../../ground/storage';

/** Each field holds what the person typed, and an empty text once it was cleared. */
const hobby = recordOf(
  {},
  {
    smokingAge: text,
    /** Cigarettes a day. */
    smokingAmount: text,
    drinkingAge: text,
    /** Grams of alcohol a day. */
    drinkingAmount: text,
    /** Of the preferred drinks, in percent of alcohol. */
    concentration: text,
  },
);

const dietHabit = recordOf({}, { highSalt: flag, highFat: flag, highSugar: flag, highPurine: flag, lightDiet: flag });

export const diseaseEntry = recordOf(
  {
    /** "health_tags:" and the tag's id; no two entries share one. */
    term_ref: text,
    /** The name that people see. One that lacks it still counts: each change sends the whole list. */
    value: (value) => text(value) ?? '',
  },
  {
    /** YYYY-MM-DD. */
    start_date: text,
  },
);

/** The archive as the server keeps it. Fields that the app does not know are kept, but never sent back. */
const healthArchive = recordOf({}, { hobby, diet_habit: dietHabit, diseases: listOf(diseaseEntry) });

export type Hobby = Read<typeof hobby>;
export type DietHabit = Read<typeof dietHabit>;
export type DiseaseEntry = Read<typeof diseaseEntry>;
export type HealthArchive = Read<typeof healthArchive>;

export class HealthInfo {
  readonly session: Session;
  private readonly archive: ServerDocument<HealthArchive>;

  constructor({ session }: { session: Session }) {
    this.session = session;
    this.archive = new ServerDocument({
      session,
      key: UserPreferenceKeys.USER_HEALTH_INFO,
      storage: session.preferences,
      reader: healthArchive,
      request: () => this.request(),
    });
    void this.load();
  }

  get uid() {
    return this.session.uid;
  }

  get loaded() {
    return this._healthInfo !== null;
  }

  get _healthInfo() {
    return this.archive.value;
  }

  get hobby(): Hobby {
    return this._healthInfo?.hobby ?? {};
  }

  get dietHabit(): DietHabit {
    return this._healthInfo?.diet_habit ?? {};
  }

  get diseases(): readonly DiseaseEntry[] {
    return this._healthInfo?.diseases ?? [];
  }

  /** Never fails: without an answer the archive stays as it is. */
  load() {
    return this.archive.load();
  }

  /** Replaces one field of the archive, whole. */
  update<Key extends keyof HealthArchive>(key: Key, value: HealthArchive[Key]) {
    return this.change(key, () => value);
  }

  addDisease(entry: DiseaseEntry) {
    return this.changeDiseases((listed = []) => {
      if (listed.some(({ term_ref }) => term_ref === entry.term_ref)) throw new Error(`${entry.term_ref}已存在`);
      return [...listed, entry];
    });
  }

  /** Fields that the entry lacks stay as they are. */
  updateDisease(entry: Partial<DiseaseEntry> & Pick<DiseaseEntry, 'term_ref'>) {
    return this.changeDiseases((listed = []) => {
      const index = listed.findIndex(({ term_ref }) => term_ref === entry.term_ref);
      return listed.map((disease, at) => (at === index ? { ...disease, ...entry } : disease));
    });
  }

  deleteDisease(entry: Pick<DiseaseEntry, 'term_ref'>) {
    return this.changeDiseases((listed = []) => {
      const index = listed.map(({ term_ref }) => term_ref).lastIndexOf(entry.term_ref);
      return listed.filter((_, at) => at !== index);
    });
  }

  /** The whole list is sent, so it must hold what was added elsewhere, too. Without an answer nothing changes. */
  private async changeDiseases(edit: (listed?: DiseaseEntry[]) => DiseaseEntry[]) {
    await this.archive.loadOrFail();
    await this.change('diseases', edit);
  }

  private change<Key extends keyof HealthArchive>(key: Key, edit: (value: HealthArchive[Key]) => HealthArchive[Key]) {
    return this.archive.change(
      (archive) => ({ ...archive, [key]: edit(archive[key]) }),
      ({ [key]: value }) =>
        this.session.requestHealthCenterApi(this.path, { request: { method: 'PATCH', body: { [key]: value } } }),
    );
  }

  private async request() {
    try {
      return await this.session.requestHealthCenterApi(this.path);
    } catch (error) {
      if ((error as RequestError).code === 'NotFound') return {}; // nobody has written into it yet
      throw error;
    }
  }

  private get path() {
    return `/users/${this.uid}/health_info`;
  }
}
