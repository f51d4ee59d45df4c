/*
 * Wraps one advice so that lists can read its fields directly, and adds the one thing that
 * changes, an observable read mark. The advice stays untouched, and state holds just what has to
 * be kept beside it.
 */
import { makeObservable, observable } from 'mobx';

import type { ChannelAdvice } from '../../ground/channels/ChannelSubscriber';
import { inMillis } from '../../ground/unixTime';

export type MessageAdvice = ChannelAdvice<{ id?: string; title?: string; message?: string; timestamp?: number }>;

/** An advice of the server, shown as a message. */
export class ChannelMessage {
  read: boolean;

  constructor(
    readonly json: MessageAdvice,
    { read = false } = {},
  ) {
    this.read = read;
    makeObservable(this, { read: observable });
  }

  get id() {
    return this.json.content.id;
  }

  get title() {
    return this.json.content.title;
  }

  get message() {
    return this.json.content.message;
  }

  /** In milliseconds. */
  get timestamp() {
    // An advice without a timestamp of its own takes the time of its advising.
    return inMillis(this.json.content.timestamp ?? this.json.advise_time);
  }

  get state() {
    return { read: this.read };
  }
}
