/*
 * Extends a message channel with access to the channel models and to the message center, so that
 * subclasses can look up a model by their own id when they compute a cover.
 */
import type { ChannelsManager } from '../../ground/channels/ChannelsManager';
import type { MessageCenter } from './MessageCenter';
import { MessageChannelBase, type MessageChannelParts } from './MessageChannelBase';

export interface ChannelWithModelParts extends MessageChannelParts {
  channels: ChannelsManager;
  messageCenter: MessageCenter;
  onMessagePress?: (press: { navigation: unknown; message: unknown }) => void;
}

/** Its cover tells what the channel model that has its id for a name knows. */
export abstract class ChannelWithModel extends MessageChannelBase {
  readonly channels: ChannelsManager;
  readonly messageCenter: MessageCenter;
  readonly onMessagePress: ChannelWithModelParts['onMessagePress'];

  /**
   * Takes out its own three parts and leaves the rest to the base, which stores id, title and
   * route.
   */
  constructor({ channels, messageCenter, onMessagePress, ...parts }: ChannelWithModelParts) {
    super(parts);
    this.channels = channels;
    this.messageCenter = messageCenter;
    this.onMessagePress = onMessagePress;
  }
}
