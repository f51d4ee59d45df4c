import type { WeChat } from '../weChat';
import { objectUrlOf, pathOf } from './files';

type Operation = Exclude<keyof WeChat, 'registerApp' | 'isInstalled' | 'isSupported'>;

/** What the person does with the next things that reach WeChat. */
export type WeChatReaction = 'send' | 'cancel' | 'refuse';

const USER_CANCELLED = -2;

interface Received {
  operation: Operation;
  message: object;
  /** A shared picture, at an address for pages. */
  picture?: string;
  /** False when the person backed out. */
  isSent: boolean;
}

/** A WeChat that remembers what it was given, and pays what it should. */
export class VirtualWeChat implements WeChat {
  appId?: string;
  reaction: WeChatReaction = 'send';
  readonly received: Received[] = [];
  onReceive = () => {};

  constructor(
    private readonly settings: () => { weChatInstalled: boolean; weChatSupported: boolean },
    private readonly server: string,
  ) {}

  registerApp = (appId: string) => void (this.appId = appId);
  isInstalled = async () => this.settings().weChatInstalled;
  isSupported = async () => this.settings().weChatInstalled && this.settings().weChatSupported;
  launchMiniProgram = async (program: object) => void (await this.take('launchMiniProgram', program));
  shareLocalImage = async (image: { imageUrl: string }) =>
    this.take('shareLocalImage', image, await objectUrlOf(pathOf(image.imageUrl)));
  shareWebpage = async (page: object) => void (await this.take('shareWebpage', page));
  shareMiniProgram = async (card: object) => void (await this.take('shareMiniProgram', card));

  pay = async (payData: unknown) => {
    if (this.reaction === 'refuse') return { errCode: -1, errStr: '微信支付失败' };
    const { errCode } = await this.take('pay', payData as object);
    if (errCode) return { errCode, errStr: '支付已取消' };
    const { ok } = await fetch(`${this.server}/simulator/payments`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(payData),
    });
    return ok ? { errCode: 0, errStr: '' } : { errCode: -1, errStr: '微信支付失败' };
  };

  private async take(operation: Operation, message: object, picture?: string) {
    if (!this.settings().weChatInstalled) throw new Error('WeChat is not installed');
    if (this.reaction === 'refuse') throw new Error('WeChat refused the message');
    const isSent = this.reaction === 'send';
    this.received.push({ operation, message, picture, isSent });
    this.onReceive();
    return { errCode: isSent ? 0 : USER_CANCELLED };
  }
}
