/*
 * Holds each account's clinic messages, consultations and plans, and answers the requests for
 * them. A message from the phone or from a test goes through `write`, which stores it and has
 * `announce` tell the account's sockets. Consultations change through `setConsultation` alone,
 * whether a route or a test asks for it. Both rely on `perAccount` giving the same list or map
 * back for the same uid.
 */
import { randomUUID } from 'node:crypto';

import { clock } from '../clock';
import { collection, done, Refusal, resource } from '../server/answers';
import { signedIn } from '../server/routes';
import type { Simulator } from '../Simulator';
import { pageOf } from './talks/Talks';
import { perAccount, type World } from './World';

const USER = '/api/health_center/users/:uid';
const APPLET = '/api/health_center/applets/ask_doctor';
const CHANNELS = `${APPLET}/channels` as const;
const NOTIFICATIONS = '/applets/ask_doctor/socket_channels/notifications';

interface ClinicMessage extends Record<string, unknown> {
  id: string;
  type: string;
  content: object;
  from: string;
  /** Unix seconds. */
  server_timestamp: number;
}

interface Consultation {
  _id: string;
  /**
   * The routes here set `init`, `unpaid` and `canceled`. The other two come from callers of
   * `setConsultation`.
   */
  status: 'init' | 'in_process' | 'unpaid' | 'completed' | 'canceled';
  /**
   * Counts the changes, and is no time of day: 1 for the first state, 2 for the next.
   */
  update_time: number;
}

/** The clinics' own chats, and the rounds that people pay for. No account has a clinic, so only tests come here. */
export class Clinics implements World {
  readonly messagesOf = perAccount((): ClinicMessage[] => []);
  /** By the ids of their chats. */
  readonly consultationsOf = perAccount(() => new Map<string, Consultation | null>());
  readonly plansOf = perAccount(() => ({ home_monitor_plan: [] as object[], routine_medications: [] as object[] }));

  readonly routes = [
    signedIn(`GET ${USER}/consultations`, ({ account }) => resource({ convids: [...this.consultationsOf(account.uid).keys()] })),

    signedIn(`GET ${USER}/consultations/:convid`, ({ account, params }) =>
      resource({ order: this.consultationsOf(account.uid).get(params.convid) }),
    ),

    signedIn(`POST ${USER}/consultations`, ({ account, body: { convid } }) => {
      // A chat with no consultation, or with null for one, counts as completed, so a first round
      // can begin. With one that is `unpaid`, a new round is refused.
      const { status = 'completed' } = this.consultationsOf(account.uid).get(String(convid)) ?? {};
      if (!['completed', 'canceled'].includes(status)) throw new Refusal(400, 'LastOrderNotDone', `The last one is ${status}`);
      return resource({ order: this.setConsultation(account.uid, 'init', String(convid)) });
    }),

    signedIn(`PUT ${USER}/consultations/:convid`, ({ account, params, body: { put_method } }) =>
      resource({ order: this.setConsultation(account.uid, put_method === 'end' ? 'unpaid' : 'canceled', params.convid) }),
    ),

    signedIn(`GET ${USER}/health_services/tenants/:id/plans`, ({ account }) => resource(this.plansOf(account.uid))),

    signedIn(`GET ${CHANNELS}/messages`, ({ account, query }) => collection(pageOf(this.messagesOf(account.uid), query))),

    signedIn(`POST ${CHANNELS}/messages`, ({ account, body }) => {
      this.write(account.uid, body as Partial<ClinicMessage>);
      return done;
    }),

    ...[`GET ${CHANNELS}/signed_url` as const, `GET ${APPLET}/messages/signed_url` as const].map((address) =>
      signedIn(address, ({ query, headers }) => resource(this.simulator.storage.addressFor(query, headers.host))),
    ),

    signedIn(`GET ${CHANNELS}/doctor_names`, () => resource({ doctors: { '90001': '沈医生' } })),

    signedIn(`GET ${CHANNELS}/messages/:id/result_data`, ({ account, params }) => {
      // If there is no such message, `Object(undefined)` is an empty object, and the search goes
      // on with the text "undefined" instead of throwing here.
      const { content } = this.messagesOf(account.uid).find(({ id }) => id === params.id) ?? {};
      return resource(this.simulator.healthData.find(account, String(Object(content).id)));
    }),
  ];

  constructor(private readonly simulator: Simulator) {
    // A phone names the newest time it knows. If the last message is from 200.5 and it says 200,
    // it is told that it missed some; at 200.5 it hears nothing. Without a time the comparison is
    // with NaN, which is false.
    simulator.sockets.serve(NOTIFICATIONS, undefined, ({ n, d }, socket) => {
      const { server_timestamp = 0 } = this.messagesOf(socket.account.uid).at(-1) ?? {};
      const has_missed_messages = n === 'set_timestamp' && server_timestamp > Number(Object(d).latest_timestamp);
      if (has_missed_messages) socket.send('new_message', { server_timestamp, has_missed_messages });
    });
  }

  /** Adds a message, and tells the account's phones that there is one. */
  write(uid: string, message: Partial<ClinicMessage>) {
    const time = clock.now() / 1000;
    // What the caller gives comes last and wins over the defaults, the id and the time included.
    const written = { id: randomUUID(), type: 'text', content: {}, from: '90001', server_timestamp: time, ...message };
    this.messagesOf(uid).push(written);
    this.announce(uid, written.server_timestamp);
  }

  announce(uid: string, server_timestamp: number) {
    // All accounts listen at one path, so the sockets must be filtered, or others would hear of
    // this message.
    const sockets = this.simulator.sockets.at(NOTIFICATIONS).filter(({ account }) => account.uid === uid);
    sockets.forEach((socket) => socket.send('new_message', { server_timestamp, has_missed_messages: false }));
  }

  setConsultation(uid: string, status: Consultation['status'], convid = uid) {
    // The id outlives a round: a consultation begun again in the same chat keeps it, and only the
    // count goes up.
    const { _id = randomUUID(), update_time = 0 } = this.consultationsOf(uid).get(convid) ?? {};
    const order = { _id, status, update_time: update_time + 1 };
    this.consultationsOf(uid).set(convid, order);
    return order;
  }
}
