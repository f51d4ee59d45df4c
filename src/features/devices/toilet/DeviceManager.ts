/*
 * Holds the session and the message manager that it is given, for others to read. The four methods
 * of its life cycle do nothing, so neither their order nor their number makes a difference.
 */
import type { ChannelsManager } from '../../../ground/channels/ChannelsManager';
import type { MessageCenter } from '../../messages/MessageCenter';
import type { MessageManager } from '../../messages/MessageManager';
import type { Session } from '../../../ground/session';

/** The account's toilets. Its data comes later. */
export class DeviceManager {
  readonly session: Session;
  readonly messageManager: MessageManager;

  constructor({
    session,
    messageManager,
  }: {
    session: Session;
    channels: ChannelsManager;
    messageCenter: MessageCenter;
    messageManager: MessageManager;
  }) {
    this.session = session;
    this.messageManager = messageManager;
  }

  start() {}

  stop() {}

  foreground() {}

  background() {}
}
