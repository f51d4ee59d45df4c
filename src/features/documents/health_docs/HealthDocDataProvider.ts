import { expected, listOf, recordOf } from '../../../ground/readers';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { HealthDocCache } from './HealthDocCache';
import { readSummary, type DocFilter } from './healthDocuments';

const readSummaries = listOf(readSummary);
const readDetail = recordOf({}, {});

/** The person's documents, from the server and as the phone last saw them. */
export class HealthDocDataProvider {
  private readonly cache: HealthDocCache;

  constructor(private readonly session: Session) {
    this.cache = new HealthDocCache(session);
  }

  getCachedSummaries(filter: DocFilter = {}, limit = 0) {
    return this.cache.getSummaries(filter, limit);
  }

  getCachedDetail(id: string, type: string) {
    return this.cache.getDetail(id, type);
  }

  async getSummaries({ categories, start, end }: DocFilter = {}, limit = 0) {
    const answer = await this.session.requestHealthCenterApi(this.path, forList({ categories, start, end, limit }));
    const summaries = expected(readSummaries(answer), 'documents');
    inBackground(this.cache.updateSummaries(summaries));
    return summaries;
  }

  /** The next older ones. Those that were written in one second can lie on both sides of a page's edge. */
  async getSummariesBefore(time: number, limit: number) {
    const [older, together] = await Promise.all([
      this.getSummaries({ end: time }, limit),
      this.getSummaries({ start: time, end: time + 1 }),
    ]);
    return [...together, ...older];
  }

  async getDetail(id: string, type: string) {
    const path = `${this.path}/${encodeURIComponent(id)}`;
    const detail = readDetail(await this.session.requestHealthCenterApi(path, { request: { params: { type } } }));
    if (detail) inBackground(this.cache.updateDetail({ ...detail, id, type }));
    return detail;
  }

  private get path() {
    return `/users/${this.session.uid}/user_documents`;
  }
}

/** Nobody waits for the phone to remember. */
const inBackground = (update: Promise<void>) =>
  void update.catch((error: unknown) => console.warn('Cannot keep a document', error));
