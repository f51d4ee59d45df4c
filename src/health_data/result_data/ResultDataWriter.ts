import { clock } from '../../ground/clock';
import { timeZoneName } from '../../ground/dates';
import { expected } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { phone } from '../../platform/phone';
import { readResultDocument, type ResultDataDocument, type ResultTag } from './ResultDataDocument';
import { resultDataPath } from './resultDataPath';

/** Writes the result documents of one category. Announcing a change is up to the caller. */
export class ResultDataWriter {
  constructor(
    readonly session: Session,
    readonly category: string,
  ) {}

  /**
   * Give it an `_id`: a request that the server failed on is sent again, and the reading must be there once. Completes with
   * the whole document, as far as the server says what it has made of it.
   */
  async create({ entries = [], references = [], ...json }: Partial<ResultDataDocument>) {
    const now = clock.now() / 1000;
    const { uid } = this.session;
    const body = {
      agent: `kyv_app:${phone.deviceInformation.appVersion}`,
      result_provider: `user:${uid}`,
      ...json,
      start_time: json.start_time || now,
      end_time: json.end_time || now,
      entries,
      references,
      uid,
      category: this.category,
      timezone: timeZoneName(),
    };
    return { ...body, ...readResultDocument(await this.request('POST', [], body, json._id)) } as ResultDataDocument;
  }

  async find(id: string): Promise<ResultDataDocument> {
    return expected(readResultDocument(await this.request('GET', [id])), `result ${id}`);
  }

  /** Replaces the whole document: what is not in `json` is gone. Completes as `create` does. */
  async update(id: string, json: ResultDataDocument): Promise<ResultDataDocument> {
    return { ...json, ...readResultDocument(await this.request('PUT', [id], json)) };
  }

  async updateTags(id: string, tags: readonly ResultTag[], updatedTime?: number) {
    await this.request('PATCH', [id], { tags, updated_time: updatedTime });
  }

  async delete(id: string) {
    await this.request('DELETE', [id]);
  }

  private request(method: string, ids: string[], body?: object, changes = ids[0]) {
    const config = { changes: method === 'GET' ? undefined : changes };
    return this.session.requestHealthCenterApi(resultDataPath(this.session, ...ids), { request: { method, body }, config });
  }
}
