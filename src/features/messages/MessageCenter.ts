/*
 * Holds the registered channels in one record and derives from their covers the total of unread
 * messages and the sorted list. Registering hands the channel a function that removes it again.
 * Both changes replace the record, which is what makes the computed values run anew.
 */
import { action, computed, makeObservable, observableRef } from 'mobx';

import { assert } from '../../ground/async';
import type { Session } from '../../ground/session';
import type { MessageChannelBase } from './MessageChannelBase';

/** The account's message channels, and how much waits in them. */
export class MessageCenter {
  /** By id. Each change replaces the record. */
  channels: Readonly<Record<string, MessageChannelBase>> = {};
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
    makeObservable<this, 'remove'>(this, {
      channels: observableRef,
      unreadNum: computed,
      listedChannels: computed,
      registerChannel: action,
      remove: action,
    });
    // Passes a function rather than a number, so the count is worked out when the counter asks.
    session.notificationCounter.register(() => this.unreadNum);
  }

  get unreadNum() {
    return Object.values(this.channels).reduce((sum, { coverData }) => sum + coverData.unreadNum, 0);
  }

  /** Newest first, without those that have never had a message. */
  get listedChannels() {
    // A null time counts as 0 and sorts behind dated channels.
    const timeOf = ({ coverData }: MessageChannelBase) => coverData.timestamp ?? 0;
    return Object.values(this.channels)
      .filter(({ coverData }) => !coverData.noMessage)
      .sort((one, other) => timeOf(other) - timeOf(one));
  }

  registerChannel<Channel extends MessageChannelBase>(channel: Channel) {
    assert(!channel.unregister, 'The channel is registered already');
    // Checked before setUnregister, so a refused duplicate does not end up with a function that
    // would remove the channel already listed under its id.
    if (this.channels[channel.id]) throw new Error(`Channel with same id exists, id: ${channel.id}`);
    channel.setUnregister(() => this.remove(channel.id));
    this.channels = { ...this.channels, [channel.id]: channel };
    return channel;
  }

  private remove(id: string) {
    const { [id]: _removed, ...channels } = this.channels;
    this.channels = channels;
  }
}
