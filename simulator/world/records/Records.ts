import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { collection, Refusal } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { perAccount, type World } from '../World';
import { demoNights } from './demoNights';
import { demoRecords } from './demoRecords';
import { doseUnits, drinks } from './options';

export interface StoredRecord {
  doc_id: string;
  uid: string;
  category: string;
  content: object;
  /** Unix seconds. */
  record_time: number;
  created_time: number;
  updated_time: number;
}

type Taken = Pick<StoredRecord, 'category' | 'content' | 'record_time'>;

const BASE = '/api/health_center';
const RECORDS = `${BASE}/users/:uid/records` as const;

/** The drinks and medicines that people write down. */
export class Records implements World {
  readonly of = perAccount((): StoredRecord[] => []);

  readonly routes = [
    anyone(`GET ${BASE}/records/drinking/options`, () => collection(drinks)),
    anyone(`GET ${BASE}/records/medical/options`, () => collection(doseUnits)),

    signedIn(`GET ${RECORDS}`, ({ account, query }) => {
      const { category, start_date = -Infinity, end_date = Infinity, limit = Infinity, reverse } = query;
      const found = this.of(account.uid)
        .filter((record) => !category || record.category === category)
        .filter(({ record_time }) => record_time >= Number(start_date) && record_time <= Number(end_date))
        .sort((one, other) => one.record_time - other.record_time);
      return collection((reverse === 'true' ? found.reverse() : found).slice(0, Number(limit)));
    }),

    signedIn(`PUT ${RECORDS}`, ({ account, body }) => collection([this.add(account.uid, checked(body))])),

    signedIn(`PUT ${RECORDS}/:id`, ({ account, params, body }) => {
      const record = this.find(account.uid, params.id);
      return collection([Object.assign(record, checked(body), { updated_time: clock.now() / 1000 })]);
    }),

    signedIn(`DELETE ${RECORDS}/:id`, ({ account, params }) => {
      const records = this.of(account.uid);
      records.splice(records.indexOf(this.find(account.uid, params.id)), 1);
      return collection([]);
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  fillDemoAccount({ uid }: Account) {
    demoRecords().forEach((record) => this.add(uid, record));
    demoNights().forEach((night) => this.simulator.notebooks.add(uid, night));
  }

  add(uid: string, taken: Taken & Partial<StoredRecord>) {
    const now = clock.now() / 1000;
    const record = { doc_id: randomUUID(), uid, created_time: now, updated_time: now, ...taken };
    this.of(uid).push(record);
    return record;
  }

  private find(uid: string, id: string) {
    const record = this.of(uid).find(({ doc_id }) => doc_id === id);
    if (!record) throw new Refusal(404, 'NotFound', `There is no record ${id}`);
    return record;
  }
}

function checked({ category, content, record_time }: Record<string, unknown>): Taken {
  const isKnown = category === 'drinking' || category === 'medical';
  if (isKnown && typeof record_time === 'number' && typeof content === 'object' && content) {
    return { category, content, record_time };
  }
  throw new Refusal(400, 'InvalidParameter', 'A record needs its category, a time and a content');
}
