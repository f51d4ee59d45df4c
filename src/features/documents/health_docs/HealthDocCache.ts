import { listOf, tableFrom } from '../../../ground/readers';
import type { Session } from '../../../ground/session';
import { phone } from '../../../platform/phone';
import { readStoredDetail, readSummary, type DocFilter, type HealthDocument, type StoredDetail } from './healthDocuments';

const MOST_SUMMARIES = 50;
const MOST_DETAILS = 30;

const readSummaries = listOf(readSummary);
const readDetails = tableFrom(readStoredDetail);

/** The documents last seen, for people without a line. They go with the account's other data. */
export class HealthDocCache {
  private summaries: HealthDocument[] = [];
  private details: StoredDetail[] = [];

  constructor(private readonly session: Pick<Session, 'uid' | 'ended'>) {}

  /** Newest first. With a limit of 0, all. */
  async getSummaries({ categories, start, end }: DocFilter, limit: number) {
    if (!this.summaries.length) await this._load();
    const wanted = categories?.split(',');
    const found = this.summaries.filter(
      ({ category = '', updated_time: time = 0 }) =>
        (!start || time >= start) && (!end || time < end) && (!wanted || wanted.includes(category)),
    );
    return limit > 0 ? found.slice(0, limit) : found;
  }

  async updateSummaries(newer: readonly HealthDocument[]) {
    this.summaries = newestOf(MOST_SUMMARIES, newer, this.summaries);
    await this.write('health_doc_summary_storage', this.summaries);
  }

  /** Nothing when it was kept as another type. */
  async getDetail(id: string, type: string) {
    if (!this.details.length) await this._load();
    return this.details.find((detail) => detail.id === id && detail.type === type);
  }

  async updateDetail(detail: StoredDetail) {
    if (!this.details.length) await this._load();
    this.details = newestOf(MOST_DETAILS, [detail], this.details);
    await this.write('health_doc_detail_storage', Object.fromEntries(this.details.map((each) => [each.id, each])));
  }

  async _load() {
    this.summaries = readSummaries(await this.read('health_doc_summary_storage')) ?? [];
    this.details = Object.values(readDetails(await this.read('health_doc_detail_storage')) ?? {});
  }

  private async read(name: string): Promise<unknown> {
    return JSON.parse((await phone.keyValueStorage.get(this.keyOf(name))) ?? 'null');
  }

  private async write(name: string, value: object) {
    // An answer that comes after the sign-out must not bring the person's papers back to the phone.
    if (!this.session.ended) await phone.keyValueStorage.set(this.keyOf(name), JSON.stringify(value));
  }

  private keyOf(name: string) {
    return `uid.${this.session.uid}:storage.${name}`;
  }
}

/** Of those that name no time, the ones that came last. */
function newestOf<Doc extends { id: string; updated_time?: number }>(most: number, newer: readonly Doc[], older: readonly Doc[]) {
  const ids = new Set(newer.map(({ id }) => id));
  const timeOf = ({ updated_time = Number.MAX_VALUE }: Doc) => updated_time;
  const all = [...newer, ...older.filter(({ id }) => !ids.has(id))];
  return all.sort((one, other) => timeOf(other) - timeOf(one)).slice(0, most);
}
