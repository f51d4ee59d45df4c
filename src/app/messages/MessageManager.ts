import type { ChannelsManager } from '../channels/ChannelsManager';
import type { Session } from '../session';
import type { MessageCenter } from './MessageCenter';

/** Feeds the message center: one channel for each service and each toilet. Its data comes later. */
export class MessageManager {
  constructor(
    readonly session: Session,
    readonly channels: ChannelsManager,
    readonly messageCenter: MessageCenter,
  ) {}

  start() {}
}
