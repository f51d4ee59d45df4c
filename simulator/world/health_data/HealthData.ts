import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { collection, done, Refusal, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account, Profile } from '../Accounts';
import { perAccount, type World } from '../World';
import { bodyComposition } from './bodyComposition';
import { demoBloodGlucose } from './demoBloodGlucose';
import { demoBloodPressure } from './demoBloodPressure';
import { demoBodyMeasurements } from './demoBodyMeasurements';
import { demoBracelet } from './demoBracelet';
import { demoWeights } from './demoWeights';
import { healthTags, labTests } from './vocabulary';

export interface ResultDocument {
  _id: string;
  category?: string;
  /** Unix seconds. */
  start_time: number;
  updated_time: number;
  [field: string]: unknown;
}

const YEAR_SECS = 365.25 * 24 * 3600;
const BASE = '/api/health_center';
const DOCUMENTS = `${BASE}/users/:uid/result_data_documents` as const;

/** The actions that a reading ticks off, by its category. */
const plannedKinds: Record<string, RegExp | undefined> = { blood_pressure: /_blood_pressure$/, fat_scale_data: /^fat_scale$/ };

/** What was measured, and the words for it. */
export class HealthData implements World {
  /** By id. */
  readonly documentsOf = perAccount(() => new Map<string, ResultDocument>());

  readonly routes = [
    signedIn(`GET ${BASE}/health_data_ontologies`, () => resource({ lab_tests: labTests, health_tags: healthTags })),

    signedIn(`GET ${DOCUMENTS}`, ({ account, query }) => {
      const { category, start = -Infinity, end = Infinity, limit = Infinity, reverse } = query;
      const found = [...this.documentsOf(account.uid).values()]
        .filter((document) => !category || document.category === category)
        .filter(({ start_time }) => start_time >= Number(start) && start_time < Number(end))
        .sort((one, other) => one.start_time - other.start_time);
      return collection((reverse === 'true' ? found.reverse() : found).slice(0, Number(limit)));
    }),

    signedIn(`POST ${DOCUMENTS}`, ({ account, body }) => {
      const document = this.addDocument(account.uid, withBodyValues(checked(body), account.profile));
      const kind = plannedKinds[document.category ?? ''];
      if (kind) this.simulator.calendar.noteTest(account.uid, document.start_time, kind);
      return resource(document);
    }),

    signedIn(`GET ${DOCUMENTS}/:id`, ({ account, params }) => resource(this.find(account, params.id))),

    signedIn(`PUT ${DOCUMENTS}/:id`, ({ account, params, body }) => {
      const { _id } = this.find(account, params.id);
      return resource(this.addDocument(account.uid, { ...checked(body), _id }));
    }),

    signedIn(`PATCH ${DOCUMENTS}/:id`, ({ account, params, body }) => {
      this.addDocument(account.uid, { ...this.find(account, params.id), tags: body.tags });
      return done;
    }),

    signedIn(`DELETE ${DOCUMENTS}/:id`, ({ account, params }) => {
      const { _id, category } = this.find(account, params.id);
      this.documentsOf(account.uid).delete(_id);
      this.announce(account.uid, category);
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {
    simulator.sockets.serve('/users/:uid/user_data_events');
  }

  /** Takes the place of the document with the same id. */
  addDocument(uid: string, json: Partial<ResultDocument> & { start_time: number }) {
    const document = { ...json, _id: json._id ?? randomUUID(), updated_time: clock.now() / 1000 };
    this.documentsOf(uid).set(document._id, document);
    this.announce(uid, document.category);
    return document;
  }

  fillDemoAccount({ uid }: Account) {
    const origin = { uid, agent: 'kyv_app:2.3.1', result_provider: `user:${uid}`, timezone: 'Asia/Shanghai', references: [] };
    const readings = [
      ...demoBloodPressure(),
      ...demoBloodGlucose(),
      ...demoBodyMeasurements(),
      ...demoWeights(),
      ...demoBracelet(),
    ];
    readings.forEach((reading) => this.addDocument(uid, { ...origin, ...reading }));
  }

  find({ uid }: Pick<Account, 'uid'>, id: string) {
    const document = this.documentsOf(uid).get(id);
    if (!document) throw new Refusal(404, 'NotFound', `There is no result ${id}`);
    return document;
  }

  private announce(uid: string, category?: string) {
    this.simulator.sockets.send(`/users/${uid}/user_data_events`, 'user_data.result_data', { category });
  }
}

function checked(body: Record<string, unknown>) {
  const { entries, start_time } = body;
  if (Array.isArray(entries) && typeof start_time === 'number') return { ...body, start_time };
  throw new Refusal(400, 'InvalidParameter', 'A result needs its entries and a time');
}

/** A scale that feels the body's resistance leaves it to the server to work out the rest. */
function withBodyValues<Document extends Partial<ResultDocument>>(document: Document, profile: Profile) {
  const { entries, resistance } = document as { entries?: { term_ref: string; value: string }[]; resistance?: number };
  const weight = Number(entries?.find(({ term_ref }) => term_ref === 'lab_tests:Weight')?.value);
  const height = Number(profile.height);
  if (!weight || !height || !resistance) return document;
  const age = Math.floor((clock.now() / 1000 - (profile.birth_date ?? 0)) / YEAR_SECS);
  return { ...document, entries: bodyComposition({ gender: profile.gender, weight, height, age, resistance }) };
}
