/*
 * Turns the advices that a channel subscriber delivers into messages, and keeps both the advices
 * and their read marks between runs. What was kept comes in through restore, later deliveries
 * through show, and the state getter produces what restore takes back. All of them work on one
 * record by id, from which the sorted list and the unread count are computed.
 */
import { action, computed, makeObservable, observableRef } from 'mobx';

import type { ChannelModelParts } from '../../ground/channels/ChannelModel';
import { ChannelSubscriber, type ChannelState } from '../../ground/channels/ChannelSubscriber';
import { KeptChannelModel } from '../../ground/channels/KeptChannelModel';
import { ChannelMessage, type MessageAdvice } from './ChannelMessage';

type ById<Value> = Record<string, Value>;

interface KeptState {
  jsons?: ById<MessageAdvice>;
  messageStates?: ById<{ read: boolean }>;
}

const mapValues = <From, To>(record: ById<From>, change: (value: From, id: string) => To): ById<To> =>
  Object.fromEntries(Object.entries(record).map(([id, value]) => [id, change(value, id)]));

/** Shows the advices of a server channel as messages, and remembers which of them were read. */
export class AdviceChannelModel extends KeptChannelModel<KeptState> {
  /**
   * Observed by reference, so a change must assign a new record; writing into this one would go
   * unnoticed.
   */
  private byId: ById<ChannelMessage> = {};
  /** What a new phone finds is old news. */
  private takesAllAsRead = false;
  protected readonly subscriber: ChannelSubscriber;

  constructor({ name, session }: ChannelModelParts) {
    super(session, `d_message_advice_channel_${name}`);
    this.subscriber = new ChannelSubscriber({ name, session, onChange: (state) => this.show(state) });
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
    return Object.values(this.byId).sort((one, other) => other.timestamp - one.timestamp);
  }

  get unreadNum() {
    return this.messages.filter(({ read }) => !read).length;
  }

  markAllRead() {
    this.messages.forEach((message) => (message.read = true));
  }

  protected get state() {
    return {
      jsons: mapValues(this.byId, ({ json }) => json),
      messageStates: mapValues(this.byId, ({ state }) => state),
    };
  }

  protected restore({ jsons, messageStates }: KeptState = {}) {
    // Without kept advices, the next delivery counts as read. An empty kept record is enough to
    // make later ones count as unread.
    this.takesAllAsRead = !jsons;
    this.byId = mapValues(jsons ?? {}, (json, id) => new ChannelMessage(json, messageStates?.[id]));
  }

  private show({ advices = {} }: ChannelState) {
    const takesAllAsRead = this.takesAllAsRead;
    this.takesAllAsRead = false;
    // A known id keeps its message object and thereby its read mark; an id that is no longer
    // delivered drops out.
    this.byId = mapValues(advices, (json, id) => this.byId[id] ?? new ChannelMessage(json as MessageAdvice));
    // Must follow the assignment, since markAllRead walks the new messages.
    if (takesAllAsRead) this.markAllRead();
  }
}
