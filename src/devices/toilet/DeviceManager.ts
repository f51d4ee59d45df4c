/*
 * Keeps the session and the message manager it was built with, for the whole life of the object.
 * The four methods that follow the app's states have empty bodies, so calling them in any order
 * changes nothing.
 */
import type { ChannelsManager } from '../../app/channels/ChannelsManager';
import type { MessageCenter } from '../../app/messages/MessageCenter';
import type { MessageManager } from '../../app/messages/MessageManager';
import type { Session } from '../../app/session';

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
