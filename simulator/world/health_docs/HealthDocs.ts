/*
 * Keeps the health documents of each account and answers the requests that list them, open one, or
 * ask for the address of a file. A list leaves out the detail, which comes with the request for a
 * single document. The bytes of files lie in the simulator's storage, and a document names them in
 * the `references` of its detail. keepFile makes such a reference, and the file request gives a
 * reading address only for a name it finds there.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { clock } from '../../clock';
import { collection, Refusal, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { perAccount, type World } from '../World';
import { demoVisits } from './demoVisits';

interface HealthDoc {
  id: string;
  type: string;
  category: string;
  /** Its title. */
  content: string;
  /** Unix seconds. */
  updated_time: number;
  /** What it says. */
  detail: Record<string, unknown>;
}

const DOCS = '/api/health_center/users/:uid/user_documents';

/** What hospitals and laboratories have written about people. */
export class HealthDocs implements World {
  readonly of = perAccount((): HealthDoc[] => []);

  readonly routes = [
    signedIn(`GET ${DOCS}`, ({ account, query: { categories, start = -Infinity, end = Infinity, limit } }) => {
      // start is included and end is not, and a missing bound is infinite. The filter makes a new
      // array, so the sort leaves the stored order alone.
      const found = this.of(account.uid)
        .filter(({ category }) => !categories || categories.split(',').includes(category))
        .filter(({ updated_time: time }) => time >= Number(start) && time < Number(end))
        .sort((one, other) => other.updated_time - one.updated_time)
        .map(({ detail: _, ...summary }) => summary);
      // Without a limit Number gives NaN, which turns into undefined, and slice then returns the
      // whole list; a limit of 0 does the same.
      return collection(found.slice(0, Number(limit) || undefined));
    }),

    signedIn(`GET ${DOCS}/:id`, ({ account, params, query }) => {
      // The type in the query has to match too: an id with the wrong type, or with none, ends in
      // the 404.
      const doc = this.of(account.uid).find(({ id, type }) => id === params.id && type === query.type);
      if (!doc) throw new Refusal(404, 'NotFound', `There is no document ${params.id}`);
      return resource({ updated_time: doc.updated_time, ...doc.detail });
    }),

    signedIn('POST /api/health_center/users/:uid/file_storage/result_data/:id', ({ account, params, body, headers }) => {
      const { storage } = this.simulator;
      const { method, file_id, extension, headers: signedHeaders } = body as Record<string, string>;
      if (method === 'PUT') {
        const name = storage.reserve(`application/${extension}`);
        const { url } = storage.signedAddress('PUT', name, headers.host);
        return resource({ file_id: name, request: { url, method, headers: signedHeaders } });
      }
      const doc = this.of(account.uid).find(({ id }) => id === params.id);
      const references = (doc?.detail.references ?? []) as { oss_name?: string }[];
      // An unknown document counts as one without references, so it gets the same 404 as a file
      // that the document doesn't name.
      if (!file_id || !references.some(({ oss_name }) => oss_name === file_id)) {
        throw new Refusal(404, 'NotFound', `There is no file ${file_id}`);
      }
      // A storage makes pictures to fit; this one gives them as they are.
      const { url } = storage.signedAddress('GET', file_id, headers.host);
      return resource({ request: { url, method, headers: signedHeaders } });
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  add(uid: string, { id = randomUUID(), ...doc }: Partial<HealthDoc> & Pick<HealthDoc, 'type'>) {
    // doc comes last, so what the caller gives replaces the defaults, even a field that is there
    // but undefined.
    const added = { id, category: 'clinical', content: '', updated_time: clock.now() / 1000, detail: {}, ...doc };
    this.of(uid).push(added);
    return added;
  }

  /** A file for the `references` of a result. */
  keepFile(type: string, bytes: Buffer, orig_name?: string) {
    // The storage hands out the name first; the bytes are then put into the entry it keeps under
    // that name.
    const oss_name = this.simulator.storage.reserve(type);
    this.simulator.storage.find(oss_name)!.bytes = bytes;
    return { type: type === 'application/pdf' ? 'pdf' : 'image', oss_name, orig_name };
  }

  fillDemoAccount({ uid }: Account) {
    const keep = (name: string, orig_name?: string) =>
      this.keepFile(
        name.endsWith('.pdf') ? 'application/pdf' : 'image/jpeg',
        readFileSync(join(__dirname, 'files', name)),
        orig_name,
      );
    for (const doc of demoVisits(keep)) this.add(uid, doc);
  }
}
