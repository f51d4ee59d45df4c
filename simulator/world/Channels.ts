/*
 * Keeps two kinds of channel for each account, lists of messages and sets of advices, and serves
 * them over HTTP. A write stores the new state under the channel's path, then sends
 * `channel_changed` to the sockets at that same path; the phone fetches the content itself through
 * the routes. Results that phones report on advices are kept apart from the advices and announce
 * nothing unless an advice is removed along with them.
 */
import { randomUUID } from 'node:crypto';

import { clock } from '../clock';
import { collection, done, resource } from '../server/answers';
import { anyone, signedIn } from '../server/routes';
import type { Simulator } from '../Simulator';
import type { Account } from './Accounts';
import { DEMO_TOILET_CHANNEL, demoMessages } from './demoMessages';
import { perAccount, type World } from './World';

interface NewMessage {
  title: string;
  message?: string;
  /** Of a page. It can be a path on this server, as that of the picture can. */
  url?: string;
  cover?: { url: string };
}

interface Message {
  _id: string;
  created_time: number;
  updated_time: number;
  title: string;
  content: NewMessage;
}

interface Advice {
  _id: string;
  channel: string;
  advise_time: number;
  content: object;
}

/**
 * Unix seconds with a fraction, by the simulator's clock, so a test that sets the clock moves
 * these times too.
 */
const now = () => clock.now() / 1000;

/** Phones tell changes apart by their times, so no two have the same. */
const timeAfter = (last = 0) => Math.max(now(), last + 0.001);

function withAddresses({ content, ...message }: Message, host: string) {
  const { url, cover } = content;
  const addresses = { url: url && new URL(url, host).href, cover: cover && { url: new URL(cover.url, host).href } };
  return { ...message, content: { ...content, ...addresses } };
}

/**
 * These paths are the keys of the maps and also the addresses of the sockets. They must keep the
 * form served in the constructor, or changes are announced where nobody listens.
 */
const advicePath = (uid: string, channel: string) => `/users/${uid}/channels/${channel}`;
const messagePath = (uid: string, channel: string) => `/users/${uid}/user_message_channels/${channel}`;

/** What the server keeps for the accounts in their channels. It announces each change to the phones that listen. */
export class Channels implements World {
  private readonly messages = new Map<string, Message[]>();
  private readonly advices = new Map<string, { last_update_time: number; advices: Record<string, Advice> }>();

  /** How far somebody has come with the advices of a channel, by its path. */
  readonly resultsOf = perAccount((): { _id: string; content: object }[] => []);

  readonly routes = [
    // From the phone page, where somebody plays the server.
    anyone('POST /simulator/messages', ({ body: { uid, channel, title, message } }) => {
      this.writeMessage(String(uid), String(channel), { title: String(title), message: String(message) });
      return done;
    }),

    signedIn('GET /api/health_center/users/:uid/channels/:name', ({ params: { uid, name } }) => {
      const { advices } = this.stateAt(advicePath(uid, name));
      return resource({ advices });
    }),

    signedIn('GET /api/health_center/users/:uid/channels/:name/results', ({ params: { uid, name } }) =>
      collection(this.resultsOf(advicePath(uid, name))),
    ),

    signedIn('PUT /api/health_center/users/:uid/channels/:name/results', ({ params: { uid, name }, query, body }) => {
      const results = this.resultsOf(advicePath(uid, name));
      const result = { _id: String(body._id), content: Object(body.content) as object };
      // A result with a known id is replaced where it stands. For an unknown one `place` is -1,
      // and the splice at the end of the list adds it.
      const place = results.findIndex(({ _id }) => _id === result._id);
      results.splice(place < 0 ? results.length : place, 1, result);
      if (query.is_delete_advice === 'true') this.removeAdvice(uid, name, result._id);
      return done;
    }),

    signedIn('GET /api/health_center/users/:uid/user_message_channels/:name', ({ params: { uid, name }, query, headers }) => {
      // Both bounds are exclusive, so a phone can pass the time of the last message it has without
      // getting it again.
      const { after = -Infinity, before = Infinity, limit = Infinity, reverse } = query;
      const messages = this.messagesAt(messagePath(uid, name)).filter(
        ({ created_time }) => created_time > Number(after) && created_time < Number(before),
      );
      // Turned round before it is cut: of messages 1 to 5, a limit of 2 gives 1 and 2, but 5 and 4
      // in reverse.
      const page = (reverse === 'true' ? messages.toReversed() : messages).slice(0, Number(limit));
      return collection(page.map((message) => withAddresses(message, `http://${headers.host}`)));
    }),
  ];

  constructor(private readonly simulator: Simulator) {
    // A server need not repeat what changed before.
    simulator.sockets.serve('/users/:uid/channels/:name', (socket) => {
      const { last_update_time } = this.stateAt(socket.path);
      if (!simulator.isTerse) socket.send('channel_changed', { last_update_time });
    });
    simulator.sockets.serve('/users/:uid/user_message_channels/:name', (socket) => {
      if (!simulator.isTerse) socket.send('channel_changed');
    });
  }

  /**
   * A time that is given is taken as it is, so a caller must write in order of time to keep the
   * list oldest first.
   */
  writeMessage(
    uid: string,
    channel: string,
    content: NewMessage,
    time = timeAfter(this.messagesAt(messagePath(uid, channel)).at(-1)?.created_time),
  ) {
    const path = messagePath(uid, channel);
    const message = { _id: randomUUID(), created_time: time, updated_time: time, title: content.title, content };
    // Sets a new list, because the empty one that `messagesAt` returns for an unknown path is not
    // in the map.
    this.messages.set(path, [...this.messagesAt(path), message]);
    this.simulator.sockets.send(path, 'channel_changed', { last_update_time: time });
  }

  /** Puts an advice into a channel, or another content into one that is there. */
  writeAdvice(uid: string, channel: string, content: object, id: string = randomUUID()) {
    const path = advicePath(uid, channel);
    const { advices, last_update_time: last } = this.stateAt(path);
    // If the last change was at 100 and the clock still says 100, this one gets 100.001.
    const last_update_time = timeAfter(last);
    const advice = { _id: id, channel, advise_time: last_update_time, content };
    this.advices.set(path, { last_update_time, advices: { ...advices, [id]: advice } });
    this.simulator.sockets.send(path, 'channel_changed', { last_update_time });
  }

  removeAdvice(uid: string, channel: string, id: string) {
    const path = advicePath(uid, channel);
    const { advices, last_update_time: last } = this.stateAt(path);
    const { [id]: removed, ...left } = advices;
    // An unknown id changes no time and sends nothing.
    if (!removed) return;
    const last_update_time = timeAfter(last);
    // The entry stays even when no advice is left, so that the channel's time never falls back to
    // 0.
    this.advices.set(path, { last_update_time, advices: left });
    this.simulator.sockets.send(path, 'channel_changed', { last_update_time });
  }

  fillDemoAccount({ uid }: Account) {
    demoMessages().forEach(({ time, ...content }) => this.writeMessage(uid, DEMO_TOILET_CHANNEL, content, time));
  }

  /** Oldest first. */
  private messagesAt(path: string) {
    return this.messages.get(path) ?? [];
  }

  private stateAt(path: string) {
    return this.advices.get(path) ?? { last_update_time: 0, advices: {} };
  }
}
