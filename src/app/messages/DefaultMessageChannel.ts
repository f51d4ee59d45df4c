/*
 * Joins a channel's AdviceChannelModel to the message center. register names the model class under
 * the channel's id, and coverData later looks the model up by that same id, so both must use one
 * name.
 */
import type { ChannelsManager } from '../channels/ChannelsManager';
import { AdviceChannelModel } from './AdviceChannelModel';
import type { ChannelWithModelParts } from './DefaultMessageServiceChannel';
import type { MessageCenter } from './MessageCenter';
import { MessageChannelBase, type ChannelCoverData } from './MessageChannelBase';

/** Shows the advices of a server channel as a plain list of messages. */
export class DefaultMessageChannel extends MessageChannelBase {
  readonly channels: ChannelsManager;
  readonly messageCenter: MessageCenter;
  readonly onMessagePress: ChannelWithModelParts['onMessagePress'];

  constructor({ channels, messageCenter, onMessagePress, navigateParams, ...parts }: Omit<ChannelWithModelParts, 'screen'>) {
    // Given navigateParams replace the default pair completely, so a caller that passes its own
    // must include the channelId if the screen needs it.
    super({
      ...parts,
      screen: 'DefaultMessageBox',
      navigateParams: navigateParams ?? { channelId: parts.id, title: parts.title },
    });
    this.channels = channels;
    this.messageCenter = messageCenter;
    this.onMessagePress = onMessagePress;
  }

  override get coverData(): ChannelCoverData {
    // Without a model the cover shows 0 unread and a null timestamp. The model sorts newest first,
    // so messages[0] dates the cover; an empty list gives null too.
    const model = this.channels.getChannelModel<AdviceChannelModel>(this.id);
    return { unreadNum: model?.unreadNum ?? 0, timestamp: model?.messages[0]?.timestamp ?? null, text: null };
  }

  /** Before the channels load, which creates the model. */
  register() {
    this.channels.registerChannel({ name: this.id, channelModel: AdviceChannelModel });
    this.messageCenter.registerChannel(this);
  }
}
