import type { Session } from '../session';

/** What follows one channel, and keeps what it says. */
export interface ChannelModel {
  /** The manager waits for what it returns, and takes a failure for one of the whole load. */
  start(): unknown;
  /** For good. */
  stop(): void;
  /** The account's screens show from now on; until then, and after `background`, a model holds no socket. */
  foreground(): void;
  background(): void;
}

export interface ChannelModelParts {
  name: string;
  session: Session;
}

export type ChannelModelClass = new (parts: ChannelModelParts) => ChannelModel;
