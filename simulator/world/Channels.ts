import { randomUUID } from 'node:crypto';

import type { Sockets } from '../server/Sockets';

interface Message {
  _id: string;
  created_time: number;
  updated_time: number;
  title: string;
  content: object;
}

interface Advice {
  _id: string;
  channel: string;
  advise_time: number;
  content: object;
}

const now = () => Date.now() / 1000;

/** Phones tell changes apart by their times, so no two have the same. */
const timeAfter = (last = 0) => Math.max(now(), last + 0.001);

export const advicePath = (uid: string, channel: string) => `/users/${uid}/channels/${channel}`;
export const messagePath = (uid: string, channel: string) => `/users/${uid}/user_message_channels/${channel}`;

/** What the server keeps for the accounts in their channels. It announces each change to the phones that listen. */
export class Channels {
  private readonly messages = new Map<string, Message[]>();
  private readonly advices = new Map<string, { last_update_time: number; advices: Record<string, Advice> }>();

  constructor(private readonly sockets: Sockets) {}

  writeMessage(uid: string, channel: string, { title, ...content }: { title: string; message?: string; url?: string }) {
    const path = messagePath(uid, channel);
    const time = timeAfter(this.messagesAt(path).at(-1)?.created_time);
    const message = { _id: randomUUID(), created_time: time, updated_time: time, title, content: { title, ...content } };
    this.messages.set(path, [...this.messagesAt(path), message]);
    this.sockets.send(path, 'channel_changed', { last_update_time: time });
  }

  /** Puts an advice into a channel, or another content into one that is there. */
  writeAdvice(uid: string, channel: string, content: object, id: string = randomUUID()) {
    const path = advicePath(uid, channel);
    const advice = { _id: id, channel, advise_time: now(), content };
    const { advices, last_update_time: last } = this.stateAt(path);
    const last_update_time = timeAfter(last);
    this.advices.set(path, { last_update_time, advices: { ...advices, [id]: advice } });
    this.sockets.send(path, 'channel_changed', { last_update_time });
  }

  /** Oldest first. */
  messagesAt(path: string) {
    return this.messages.get(path) ?? [];
  }

  stateAt(path: string) {
    return this.advices.get(path) ?? { last_update_time: 0, advices: {} };
  }
}
