import { AdviceChannelModel } from './AdviceChannelModel';
import { ChannelWithModel, type ChannelWithModelParts } from './ChannelWithModel';
import type { ChannelCoverData } from './MessageChannelBase';

/** Shows the advices of a server channel as a plain list of messages. */
export class DefaultMessageChannel extends ChannelWithModel {
  constructor(parts: Omit<ChannelWithModelParts, 'screen'>) {
    const { id, title, navigateParams = { channelId: id, title } } = parts;
    super({ ...parts, navigateParams, screen: 'DefaultMessageBox' });
  }

  override get coverData(): ChannelCoverData {
    const model = this.channels.getChannelModel<AdviceChannelModel>(this.id);
    return { unreadNum: model?.unreadNum ?? 0, timestamp: model?.messages[0]?.timestamp ?? null, text: null };
  }

  /** Before the channels load, which creates the model. */
  register() {
    this.channels.registerChannel({ name: this.id, channelModel: AdviceChannelModel });
    this.messageCenter.registerChannel(this);
  }
}
