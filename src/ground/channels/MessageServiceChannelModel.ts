import { action, computed, makeObservable, observable, runInAction } from 'mobx';

import type { ChannelModelParts } from './ChannelModel';
import { KeptChannelModel } from './KeptChannelModel';
import { UserMessageChannelSubscriber, type QueryMessages } from './UserMessageChannelSubscriber';

interface KeptState {
  last_message: number;
  unreadNum: number;
}

const now = () => Date.now() / 1000;

/** Counts what waits to be read in one channel of messages. */
export class MessageServiceChannelModel extends KeptChannelModel<KeptState> {
  unreadNum = 0;
  /** Of the newest message that is known, in Unix seconds; the time of the start while there is none. */
  lastMessageTime = now();
  private knowsMessages = false;
  protected readonly subscriber: UserMessageChannelSubscriber;

  constructor({ name, session }: ChannelModelParts) {
    super(session, `d_message_channel_${name}`);
    this.subscriber = new UserMessageChannelSubscriber({ name, session, onChange: (query) => this.countNewMessages(query) });
    makeObservable<this, 'knowsMessages' | 'restore'>(this, {
      unreadNum: observable,
      lastMessageTime: observable,
      knowsMessages: observable,
      noMessage: computed,
      markAllRead: action,
      restore: action,
    });
  }

  /** As far as the phone knows, the channel is empty. */
  get noMessage() {
    return this.unreadNum === 0 && !this.knowsMessages;
  }

  markAllRead() {
    this.unreadNum = 0;
  }

  /** Finds out whether there are messages from before the start, which count as read. */
  async queryOne() {
    const before = this.lastMessageTime;
    const latest = await this.subscriber.queryLatest(before || now());
    if (!latest) return;
    runInAction(() => {
      this.knowsMessages = true;
      // A newer one may have come meanwhile.
      if (this.lastMessageTime === before) this.lastMessageTime = latest.created_time ?? before;
    });
  }

  protected get state() {
    return { last_message: this.lastMessageTime, unreadNum: this.unreadNum };
  }

  protected restore(state?: KeptState) {
    if (!state?.unreadNum) return;
    this.unreadNum = state.unreadNum;
    this.lastMessageTime = state.last_message;
    this.knowsMessages = true;
  }

  protected override follow() {
    super.follow();
    if (!this.knowsMessages) void this.queryOne();
  }

  private async countNewMessages(query: QueryMessages) {
    const messages = await query(this.lastMessageTime);
    const newest = messages?.[0];
    if (!newest || this.status === 'stopped') return;
    runInAction(() => {
      this.unreadNum += messages!.length;
      this.knowsMessages = true;
      this.lastMessageTime = newest.created_time ?? now();
    });
  }
}
