import { ServerDocument } from '../../ground/documents/ServerDocument';
import { flag, listOf, recordOf, text, type Read } from '../../ground/readers';
import { RequestError, transformFromSirenFields } from '../../ground/requests';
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

  /** Changes some of the habits, and leaves the others as they are. */
  update<Key extends 'hobby' | 'diet_habit'>(key: Key, changes: HealthArchive[Key]) {
    return this.change(key, (held) => ({ ...held, ...changes }));
  }

  addDisease(entry: DiseaseEntry) {
    return this.change('diseases', (listed = []) => {
      if (listed.some(({ term_ref }) => term_ref === entry.term_ref)) throw new Error(`${entry.term_ref}已存在`);
      return [...listed, entry];
    });
  }

  /** Fields that the entry lacks stay as they are. */
  updateDisease(entry: Partial<DiseaseEntry> & Pick<DiseaseEntry, 'term_ref'>) {
    return this.change('diseases', (listed = []) => {
      const index = listed.findIndex(({ term_ref }) => term_ref === entry.term_ref);
      return listed.map((disease, at) => (at === index ? { ...disease, ...entry } : disease));
    });
  }

  deleteDisease(entry: Pick<DiseaseEntry, 'term_ref'>) {
    return this.change('diseases', (listed = []) => {
      const index = listed.map(({ term_ref }) => term_ref).lastIndexOf(entry.term_ref);
      return listed.filter((_, at) => at !== index);
    });
  }

  /** The whole field is sent, so it must hold what was entered elsewhere, too. Without an answer nothing changes. */
  private async change<Key extends keyof HealthArchive>(key: Key, edit: (value: HealthArchive[Key]) => HealthArchive[Key]) {
    await this.archive.loadOrFail();
    await this.archive.change(
      (archive) => ({ ...archive, [key]: edit(archive[key]) }),
      ({ [key]: value }) => this.send({ [key]: value }),
    );
  }

  /** When only the answer got lost, sending it again does no harm. */
  private async send(body: HealthArchive) {
    const patch = () => this.session.requestHealthCenterApi(this.path, { request: { method: 'PATCH', body } });
    await patch().catch((error: unknown) => {
      if (error instanceof RequestError) throw error;
      return patch();
    });
  }

  private async request() {
    try {
      return await this.session.requestHealthCenterApi(this.path, { config: { transformer: transformFromSirenFields } });
    } catch (error) {
      if ((error as RequestError).code === 'NotFound') return {}; // nobody has written into it yet
      throw error;
    }
  }

  private get path() {
    return `/users/${this.uid}/health_info`;
  }
}
