/*
 * Describes a message channel whose cover comes from a MessageServiceChannelModel found by the
 * channel's id. The cover is worked out at each reading of coverData, so nothing is copied here
 * that could go stale. Unlike DefaultMessageChannel, it leaves the choice of the screen to its
 * creator.
 */
import type { ChannelsManager } from '../channels/ChannelsManager';
import type { MessageServiceChannelModel } from '../channels/MessageServiceChannelModel';
import type { MessageCenter } from './MessageCenter';
import { MessageChannelBase, type ChannelCoverData, type MessageChannelParts } from './MessageChannelBase';

export interface ChannelWithModelParts extends MessageChannelParts {
  channels: ChannelsManager;
  messageCenter: MessageCenter;
  onMessagePress?: (press: { navigation: unknown; message: unknown }) => void;
}

/** A channel of the service, or of a toilet. Its model has the same name as its id. */
export class DefaultMessageServiceChannel extends MessageChannelBase {
  readonly channels: ChannelsManager;
  readonly messageCenter: MessageCenter;
  readonly onMessagePress: ChannelWithModelParts['onMessagePress'];

  constructor({ channels, messageCenter, onMessagePress, navigateParams, ...parts }: ChannelWithModelParts) {
    // The caller's navigateParams are spread last, so they add to id and title or override them;
    // undefined spreads to nothing.
    super({ ...parts, navigateParams: { id: parts.id, title: parts.title, ...navigateParams } });
    this.channels = channels;
    this.messageCenter = messageCenter;
    this.onMessagePress = onMessagePress;
  }

  override get coverData(): ChannelCoverData {
    const model = this.channels.getChannelModel<MessageServiceChannelModel>(this.id);
    if (!model) return { unreadNum: 0, timestamp: 0, text: null };
    const { unreadNum, lastMessageTime, noMessage } = model;
    // The model's time is scaled by 1000 for the cover: a lastMessageTime of 1700000000 becomes
    // 1700000000000.
    return { unreadNum, timestamp: lastMessageTime * 1000, text: null, noMessage };
  }
}
