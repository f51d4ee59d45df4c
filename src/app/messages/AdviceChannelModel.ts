/*
 * Keeps the advices of one channel as messages, between the account's key-value store and a
 * ChannelSubscriber. On start, the stored messages are read first; only then are the subscriber
 * and the autorun that writes changes back created. foreground and background can come before that
 * reading ends, so they leave their wish in isPaused. A stop is final, because isStopped is never
 * reset.
 */
import { action, autorun, computed, makeObservable, observableRef } from 'mobx';

import type { ChannelModel, ChannelModelParts } from '../channels/ChannelModel';
import { ChannelSubscriber, type ChannelState } from '../channels/ChannelSubscriber';
import type { Session } from '../session';
import { ChannelMessage, type MessageAdvice } from './ChannelMessage';

type ById<Value> = Record<string, Value>;

interface StoredState {
  jsons?: ById<MessageAdvice>;
  messageStates?: ById<{ read: boolean }>;
}

const mapValues = <From, To>(record: ById<From>, change: (value: From, id: string) => To): ById<To> =>
  Object.fromEntries(Object.entries(record).map(([id, value]) => [id, change(value, id)]));

/** Shows the advices of a server channel as messages, and remembers which of them were read. */
export class AdviceChannelModel implements ChannelModel {
  /**
   * Replaced as a whole, never changed in place: observableRef notices only a new reference.
   */
  private byId: ById<ChannelMessage> = {};
  private readonly name: string;
  private readonly session: Session;
  /** What a new phone finds is old news. */
  private takesAllAsRead = false;
  private isPaused = true;
  private isStopped = false;
  private subscriber: ChannelSubscriber | null = null;
  private stopSaving = () => {};

  constructor({ name, session }: ChannelModelParts) {
    this.name = name;
    this.session = session;
    makeObservable<this, 'byId' | 'show' | 'restore'>(this, {
      byId: observableRef,
      messages: computed,
      unreadNum: computed,
      markAllRead: action,
      restore: action,
      show: action,
    });
  }

  /** Newest first. */
  get messages() {
    // Object.values makes a new array, so sorting in place leaves byId alone.
    return Object.values(this.byId).sort((one, other) => other.timestamp - one.timestamp);
  }

  get unreadNum() {
    return this.messages.filter(({ read }) => !read).length;
  }

  start() {
    void this.getReady();
  }

  stop() {
    this.background();
    this.isStopped = true;
    this.subscriber = null;
    this.stopSaving();
  }

  foreground() {
    this.isPaused = false;
    this.subscriber?.start();
  }

  background() {
    this.isPaused = true;
    this.subscriber?.stop();
  }

  markAllRead() {
    this.messages.forEach((message) => (message.read = true));
  }

  private async getReady() {
    const key = `d_message_advice_channel_${this.name}`;
    const { kvStore } = this.session;
    const stored = await kvStore
      .getItem<StoredState>(key)
      .catch((error: unknown) => console.error(`Cannot read the messages of ${this.name}`, error));
    // A stop during the reading ends here; otherwise a subscriber and an autorun would start that
    // nobody stops.
    if (this.isStopped) return;
    this.restore(stored ?? {});

    this.subscriber = new ChannelSubscriber({
      name: this.name,
      session: this.session,
      onChange: (state) => this.show(state),
    });
    // The autorun runs once immediately, so it has to come after restore, or it would write an
    // empty record over the stored messages.
    this.stopSaving = autorun(() => {
      const jsons = mapValues(this.byId, ({ json }) => json);
      const messageStates = mapValues(this.byId, ({ state }) => state);
      kvStore
        .setItem(key, { jsons, messageStates })
        .catch((error: unknown) => console.error(`Cannot keep the messages of ${this.name}`, error));
    });
    if (!this.isPaused) this.subscriber.start();
  }

  private restore({ jsons, messageStates }: StoredState) {
    // An empty stored record counts as known; only a missing one, also after a failed read, makes
    // the first state from the server arrive as read.
    this.takesAllAsRead = !jsons;
    this.byId = mapValues(jsons ?? {}, (json, id) => new ChannelMessage(json, messageStates?.[id]));
  }

  private show({ advices = {} }: ChannelState) {
    const takesAllAsRead = this.takesAllAsRead;
    this.takesAllAsRead = false;
    // A known id keeps its message object and so its read mark, and ids that the server no longer
    // sends drop out: with a and b held, advices b and c leave the old b and a new c.
    this.byId = mapValues(advices, (json, id) => this.byId[id] ?? new ChannelMessage(json as MessageAdvice));
    if (takesAllAsRead) this.markAllRead();
  }
}
