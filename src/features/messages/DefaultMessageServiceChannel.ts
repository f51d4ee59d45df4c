/*
 * Computes the cover of a service channel from its model, and passes id and title on to the screen
 * that opens.
 */
import type { MessageServiceChannelModel } from '../../ground/channels/MessageServiceChannelModel';
import { ChannelWithModel, type ChannelWithModelParts } from './ChannelWithModel';
import type { ChannelCoverData } from './MessageChannelBase';

/** A channel of the service, or of a toilet. */
export class DefaultMessageServiceChannel extends ChannelWithModel {
  constructor(parts: ChannelWithModelParts) {
    // Spread last, so given params win over id and title.
    super({ ...parts, navigateParams: { id: parts.id, title: parts.title, ...parts.navigateParams } });
  }

  override get coverData(): ChannelCoverData {
    const model = this.channels.getChannelModel<MessageServiceChannelModel>(this.id);
    // Without noMessage, a channel whose model is not there yet stays listed, at time 0.
    if (!model) return { unreadNum: 0, timestamp: 0, text: null };
    const { unreadNum, lastMessageTime, noMessage } = model;
    return { unreadNum, timestamp: lastMessageTime * 1000, text: null, noMessage };
  }
}
