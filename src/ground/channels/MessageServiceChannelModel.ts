import { action, computed, makeObservable, observable, runInAction } from 'mobx';

import { clock, stopwatch } from '../clock';
import type { ChannelModelParts } from './ChannelModel';
import { KeptChannelModel } from './KeptChannelModel';
import { UserMessageChannelSubscriber, type QueryMessages, type UserMessage } from './UserMessageChannelSubscriber';

interface KeptState {
  last_message: number;
  unreadNum: number;
}

const DAY = 86_400;

/** What claims to be from the day after tomorrow says nothing about when the next message comes. */
const isSound = (time: unknown): time is number => typeof time === 'number' && time > 0 && time < clock.now() / 1000 + DAY;
const hasSoundTime = ({ created_time }: UserMessage) => isSound(created_time);

/** Counts what waits to be read in one channel of messages. */
export class MessageServiceChannelModel extends KeptChannelModel<KeptState> {
  unreadNum = 0;
  private newestTime: number | null = null;
  private knowsMessages = false;
  private readonly sinceStart = stopwatch();
  /** The ids of counted messages without a sound time, which the server can give again each time. */
  private timeless = new Set<string>();
  protected readonly subscriber: UserMessageChannelSubscriber;

  constructor({ name, session }: ChannelModelParts) {
    super(session, `d_message_channel_${name}`);
    this.subscriber = new UserMessageChannelSubscriber({ name, session, onChange: (query) => this.countNewMessages(query) });
    makeObservable<this, 'newestTime' | 'knowsMessages' | 'restore'>(this, {
      unreadNum: observable,
      newestTime: observable,
      knowsMessages: observable,
      noMessage: computed,
      markAllRead: action,
      restore: action,
    });
  }

  /** Of the newest message that is known, in Unix seconds; the time of the start while there is none. */
  get lastMessageTime() {
    return this.newestTime ?? (clock.now() - this.sinceStart()) / 1000;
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
    const latest = await this.subscriber.queryLatest(this.lastMessageTime);
    if (!latest) return;
    runInAction(() => {
      this.knowsMessages = true;
      // A newer one may have come meanwhile.
      if (hasSoundTime(latest)) this.newestTime ??= latest.created_time ?? null;
    });
  }

  protected get state() {
    return { last_message: this.lastMessageTime, unreadNum: this.unreadNum };
  }

  protected restore(state?: KeptState) {
    if (!state?.unreadNum) return;
    this.unreadNum = state.unreadNum;
    if (isSound(state.last_message)) this.newestTime = state.last_message;
    this.knowsMessages = true;
  }

  protected override follow() {
    super.follow();
    if (!this.knowsMessages) void this.queryOne();
  }

  private async countNewMessages(query: QueryMessages) {
    const messages = await query(this.lastMessageTime);
    if (!messages?.length || this.status === 'stopped') return;
    runInAction(() => {
      this.unreadNum += messages.filter(({ _id }) => !this.timeless.has(_id)).length;
      this.knowsMessages = true;
      this.newestTime = messages.find(hasSoundTime)?.created_time ?? this.newestTime;
    });
    this.timeless = new Set(messages.filter((message) => !hasSoundTime(message)).map(({ _id }) => _id));
  }
}
