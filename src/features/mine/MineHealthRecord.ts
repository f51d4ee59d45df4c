import dayjs from 'dayjs';

import { timeout } from '../../ground/async';
import { Loadable } from '../../ground/Loadable';
import { anyId, expected, listOf, recordOf, tableFrom, text, textOrNumber, unixTime, type Read } from '../../ground/readers';
import { forList, RequestError } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { phone } from '../../platform/phone';

export const visitRecordFile = recordOf(
  { id: textOrNumber },
  { created_time: unixTime, description: text, images: listOf(text) },
);

const uploadPermit = recordOf(
  { doc_id: anyId, upload_files: listOf(recordOf({ signed_url: text }, { headers: tableFrom(text) })) },
  {},
);

/** Photos that were uploaded together. */
export type VisitRecordFile = Read<typeof visitRecordFile> & { year?: number };

export interface VisitRecordYearGroup {
  year?: number;
  recordsLists: VisitRecordFile[];
}

export interface PhotoToUpload {
  path: string;
  mime: string;
}

/** On a slow line a large photo takes minutes. */
const UPLOAD_MS = 5 * 60_000;

const LOADED = { init: 'init', loading: 'init', failed: 'fail', loaded: 'success' } as const;

/** The person's own photos of paper reports. */
export class MineHealthRecord {
  readonly session: Session;
  private readonly list: Loadable<VisitRecordYearGroup[]>;
  private isUnasked = false;
  /** An upload of which nobody knows whether the server has kept it. */
  private unsure?: { what: string; doc_id: string };

  constructor({ session }: { session: Session }) {
    this.session = session;
    this.list = new Loadable(() => this.fetchRecords(), session);
  }

  get uid() {
    return this.session.uid;
  }

  /** A list that could not be read again may lack an upload, so it fails, too. */
  get loaded() {
    const state = this.list.progress === 'failed' && !this.isUnasked ? 'failed' : this.list.state;
    return LOADED[state];
  }

  /** Null until they are there for the first time. */
  get records() {
    return this.list.value;
  }

  /** Never fails: `loaded` tells how it went, unless somebody has the list before them and did not ask. */
  async getRecords({ unasked = false } = {}) {
    this.isUnasked = unasked && this.loaded === 'success';
    await this.list.load();
  }

  async uploadImages({ description, images }: { description: string; images: readonly PhotoToUpload[] }) {
    const what = JSON.stringify([description, images]);
    if (this.unsure?.what === what && (await this.hasKept(this.unsure.doc_id))) return true;
    const body = { mime: images.map(({ mime }) => mime).join(','), description };
    const answer = await this.session.requestHealthCenterApi(this.path, { request: { method: 'POST', body } });
    try {
      const { doc_id, upload_files } = uploadPermit(answer) ?? {};
      if (!doc_id || upload_files?.length !== images.length) throw new Error('The server does not take all of the photos');
      for (const [index, { signed_url: url, headers }] of upload_files.entries()) {
        const { path } = images[index]!;
        const { status } = await Promise.race([phone.files.upload({ path, url, headers }), timeout(UPLOAD_MS)]);
        if (status < 200 || status > 299) throw new RequestError(status);
      }
      this.unsure = { what, doc_id };
      await this.updateStatus(doc_id);
      this.unsure = undefined;
    } catch (cause) {
      throw new Error('upload image oss fail!', { cause });
    }
    return true;
  }

  /** Confirms that all photos have arrived. */
  async updateStatus(doc_id: string) {
    const request = { method: 'PUT' };
    const failure = await this.session
      .requestHealthCenterApi(`${this.path}/${encodeURIComponent(doc_id)}/status`, { request })
      .then(() => undefined, Object);
    // The answer can get lost after the server has acted.
    if (!(await this.hasKept(doc_id)) && failure) throw failure;
  }

  private async hasKept(doc_id: string) {
    await this.getRecords();
    return this.records?.some(({ recordsLists }) => recordsLists.some(({ id }) => String(id) === doc_id));
  }

  private async fetchRecords() {
    const answer = await this.session.requestHealthCenterApi(this.path, forList());
    return byYear(expected(listOf(visitRecordFile)(answer), 'photos'));
  }

  private get path() {
    return `/users/${this.uid}/visit_record_files`;
  }
}

/** The server's order decides which year comes first, and what in it. */
function byYear(records: VisitRecordFile[]) {
  const years = new Map<number | undefined, VisitRecordYearGroup>();
  for (const record of records) {
    const year = record.created_time === undefined ? undefined : dayjs.unix(record.created_time).year();
    const group = years.get(year) ?? { year, recordsLists: [] };
    group.recordsLists.push({ ...record, year });
    years.set(year, group);
  }
  return [...years.values()];
}
