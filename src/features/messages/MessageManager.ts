import type { ChannelsManager } from '../../ground/channels/ChannelsManager';
import { MessageServiceChannelModel } from '../../ground/channels/MessageServiceChannelModel';
import type { Session } from '../../ground/session';
import { DefaultMessageServiceChannel } from './DefaultMessageServiceChannel';
import type { MessageCenter } from './MessageCenter';
import type { MessageChannelParts } from './MessageChannelBase';

const SCREEN = 'MessageServiceScreen';

export const MESSAGE_CHANNELS: readonly MessageChannelParts[] = [
  { id: 'pura_vexa_strategy', title: '璞曜环攻略', icon: 'message_puravexa', screen: SCREEN },
  { id: 'service', title: '澜栖服务', icon: 'message_service', screen: SCREEN },
];

export const DEVICE_CHANNEL = { icon: 'message_device', screen: SCREEN } as const;

/** Feeds the message center: one channel for each service, and one for each toilet. */
export class MessageManager {
  constructor(
    readonly session: Session,
    readonly channels: ChannelsManager,
    readonly messageCenter: MessageCenter,
  ) {}

  start() {
    MESSAGE_CHANNELS.forEach((parts) => this.register(parts));
  }

  /** Takes the whole list each time. A toilet's channel stays as it was first registered, also when the toilet goes. */
  registerDevice(devices: readonly { id: string; name: string }[]) {
    for (const device of devices) {
      const id = `device_message_${device.id}`;
      if (this.messageCenter.channels[id]) continue;
      this.register({ ...DEVICE_CHANNEL, id, title: device.name });
      this.channels.registerChannelModel({ name: id, channelModel: MessageServiceChannelModel });
    }
  }

  private register(parts: MessageChannelParts) {
    const { channels, messageCenter } = this;
    messageCenter.registerChannel(new DefaultMessageServiceChannel({ ...parts, channels, messageCenter }));
  }
}
