import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { collection, done, Refusal, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import { perAccount, type World } from '../World';
import { selectedBy } from './selectedBy';

export interface Note {
  _id: string;
  type: string;
  /** Unix seconds. */
  created_time: number;
  updated_time: number;
  entries?: object[];
  [field: string]: unknown;
}

const NOTES = '/api/health_center/users/:uid/user_notebooks';

/** What the server has written for people: plans and reports. */
export class Notebooks implements World {
  readonly of = perAccount((): Note[] => []);

  readonly routes = [
    signedIn(`GET ${NOTES}`, ({ account, query }) => collection(selectedBy(query, this.of(account.uid)))),

    signedIn(`POST ${NOTES}`, ({ account, body }) => {
      const { type, entries, ...more } = body as Partial<Note>;
      const isNote = type && Array.isArray(entries) && !Object.keys(more).length;
      if (!isNote) throw new Refusal(400, 'InvalidParameter', 'A note has a type and its entries, and nothing else');
      this.add(account.uid, { type, entries });
      return done;
    }),

    signedIn(`GET ${NOTES}/:id`, ({ account, params }) => {
      const note =
        this.of(account.uid).find(({ _id }) => _id === params.id) ?? this.simulator.urinePlans.weekWithoutPlan(params.id);
      if (!note) throw new Refusal(404, 'NotFound', `There is no note ${params.id}`);
      return resource(note);
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  add(uid: string, fields: Partial<Note> & { type: string }) {
    const time = clock.now() / 1000;
    const note = { _id: randomUUID(), uid, created_time: time, updated_time: time, ...fields };
    this.of(uid).push(note);
    return note;
  }
}
