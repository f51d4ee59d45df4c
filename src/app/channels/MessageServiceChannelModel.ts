import { action, autorun, computed, makeObservable, observable, runInAction } from 'mobx';

import type { Session } from '../session';
import type { ChannelModel, ChannelModelParts } from './ChannelModel';
import { UserMessageChannelSubscriber, type QueryMessages } from './UserMessageChannelSubscriber';

interface StoredState {
  last_message: number;
  unreadNum: number;
}

const now = () => Date.now() / 1000;

/** Counts what waits to be read in one channel of messages. */
export class MessageServiceChannelModel implements ChannelModel {
  unreadNum = 0;
  /** Of the newest message that is known, in Unix seconds; the time of the start while there is none. */
  lastMessageTime = now();

  private readonly name: string;
  private readonly session: Session;
  private knowsMessages = false;
  private isPaused = true;
  private isStopped = false;
  private subscriber: UserMessageChannelSubscriber | null = null;
  private stopSaving = () => {};

  constructor({ name, session }: ChannelModelParts) {
    this.name = name;
    this.session = session;
    makeObservable<this, 'knowsMessages'>(this, {
      unreadNum: observable,
      lastMessageTime: observable,
      knowsMessages: observable,
      noMessage: computed,
      markAllRead: action,
    });
  }

  /** As far as the phone knows, the channel is empty. */
  get noMessage() {
    return this.unreadNum === 0 && !this.knowsMessages;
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
    this.follow();
  }

  background() {
    this.isPaused = true;
    this.subscriber?.stop();
  }

  markAllRead() {
    this.unreadNum = 0;
  }

  /** Finds out whether there are messages from before the start, which count as read. */
  async queryOne() {
    const before = this.lastMessageTime;
    const latest = await this.subscriber?.queryLatest(before || now());
    if (!latest) return;
    runInAction(() => {
      this.knowsMessages = true;
      // A newer one may have come meanwhile.
      if (this.lastMessageTime === before) this.lastMessageTime = latest.created_time ?? before;
    });
  }

  private async getReady() {
    const key = `d_message_channel_${this.name}`;
    const { kvStore } = this.session;
    const stored = await kvStore
      .getItem<StoredState>(key)
      .catch((error: unknown) => console.error(`Cannot read the unread count of ${this.name}`, error));
    if (this.isStopped) return;
    if (stored?.unreadNum) this.restore(stored);

    this.subscriber = new UserMessageChannelSubscriber({
      name: this.name,
      session: this.session,
      onChange: (query) => this.countNewMessages(query),
    });
    this.stopSaving = autorun(() => {
      const state: StoredState = { last_message: this.lastMessageTime, unreadNum: this.unreadNum };
      kvStore.setItem(key, state).catch((error: unknown) => console.error(`Cannot keep the unread count of ${this.name}`, error));
    });
    this.follow();
  }

  private restore({ last_message, unreadNum }: StoredState) {
    runInAction(() => {
      this.unreadNum = unreadNum;
      this.lastMessageTime = last_message;
      this.knowsMessages = true;
    });
  }

  private follow() {
    if (this.isPaused || !this.subscriber) return;
    this.subscriber.start();
    if (!this.knowsMessages) void this.queryOne();
  }

  private async countNewMessages(query: QueryMessages) {
    const messages = await query(this.lastMessageTime);
    const newest = messages?.[0];
    if (!newest || this.isStopped) return;
    runInAction(() => {
      this.unreadNum += messages!.length;
      this.knowsMessages = true;
      this.lastMessageTime = newest.created_time ?? now();
    });
  }
}
