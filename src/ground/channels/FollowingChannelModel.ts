import type { Session } from '../session';
import type { ChannelModel, ChannelModelParts } from './ChannelModel';
import { ChannelSubscriber, type ChannelState } from './ChannelSubscriber';

/** Follows its channel from the start on, and rests while the account is in the background. It keeps nothing on the phone. */
export abstract class FollowingChannelModel implements ChannelModel {
  readonly session: Session;
  readonly channel: ChannelSubscriber;

  constructor({ name, session }: ChannelModelParts) {
    this.session = session;
    this.channel = new ChannelSubscriber({ name, session, onChange: (state) => this._onChannelChange(state) });
  }

  start() {
    this.channel.start();
  }

  stop() {
    this.channel.stop();
  }

  foreground() {
    this.start();
  }

  background() {
    this.stop();
  }

  abstract _onChannelChange(state: ChannelState): void | Promise<void>;
}
