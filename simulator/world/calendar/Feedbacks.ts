import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { collection, Refusal, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import { perAccount, type World } from '../World';

export interface Command {
  cmd: string;
  settings?: Record<string, unknown>;
}

interface Feedback {
  id: string;
  /** Whom the command is for, such as "action:" and a uid. */
  target: string;
  content: Command;
  status: 'pending' | 'closed';
  /** Unix seconds. */
  created_time: number;
  updated_time: number;
}

const now = () => clock.now() / 1000;

/** Commands that the phones send. They are accepted at once, and carried out a little later. */
export class Feedbacks implements World {
  readonly of = perAccount((): Feedback[] => []);
  /** How long the server takes to carry out a command; `Infinity` for never. */
  workMillis = 400;

  readonly routes = [
    signedIn('POST /api/health_center/users/:uid/feedbacks', ({ account: { uid }, body: { target, content } }) => {
      const { cmd } = Object(content);
      if (typeof target !== 'string' || typeof cmd !== 'string') {
        throw new Refusal(400, 'InvalidParameter', 'Expected a target and a command');
      }
      const time = now();
      const id = randomUUID();
      const feedback: Feedback = {
        id,
        target,
        content: Object(content),
        status: 'pending',
        created_time: time,
        updated_time: time,
      };
      this.of(uid).push(feedback);
      if (this.workMillis < Infinity) setTimeout(() => this.carryOut(uid, feedback), this.workMillis);
      return resource({ feedback_id: id });
    }),

    signedIn('GET /api/health_center/users/:uid/feedbacks', ({ account, query: { target, after, status, limit } }) => {
      const found = this.of(account.uid).filter(
        (feedback) =>
          (!target || feedback.target === target) &&
          (!status || feedback.status === status) &&
          feedback.created_time > Number(after ?? 0),
      );
      return collection(found.slice(0, Number(limit ?? Infinity)));
    }),

    signedIn('GET /api/health_center/users/:uid/feedbacks/:id', ({ account, params }) => {
      const feedback = this.of(account.uid).find(({ id }) => id === params.id);
      if (!feedback) throw new Refusal(404, 'NotFound', 'There is no such feedback');
      return resource(feedback);
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  private carryOut(uid: string, feedback: Feedback) {
    const [kind, journeyId] = feedback.target.split(':');
    if (feedback.target === `action:${uid}`) {
      this.simulator.calendar.obey(uid, feedback.content);
      this.simulator.journeys.noteProgress(uid, feedback.content);
    }
    if (kind === 'journey') this.simulator.journeys.obey(uid, journeyId!, feedback.content);
    const isPlan = kind === 'general_risk_mgr';
    if (isPlan) this.simulator.urinePlans.obey(uid, feedback.content);
    // A server need not close the others, since it tells of news.
    if (isPlan || !this.simulator.isTerse) Object.assign(feedback, { status: 'closed', updated_time: now() });
    this.simulator.calendar.announce(uid);
  }
}
