/*
 * Plays WeChat without any app behind it. Each message goes through the private `take`, which
 * looks at the settings, then at `reaction`, and records in `received` what gets through. Settings
 * are asked anew at each call, so a change counts from the next message on.
 */
import type { WeChat } from '../weChat';

type Operation = Exclude<keyof WeChat, 'registerApp' | 'isInstalled' | 'isSupported'>;

/** What the person does with the next things that reach WeChat. */
export type WeChatReaction = 'send' | 'cancel' | 'refuse';

const USER_CANCELLED = -2;

/** A WeChat that only remembers what it was given. */
export class VirtualWeChat implements WeChat {
  appId?: string;
  reaction: WeChatReaction = 'send';
  readonly received: { operation: Operation; message: object }[] = [];

  constructor(private readonly settings: () => { weChatInstalled: boolean; weChatSupported: boolean }) {}

  registerApp = (appId: string) => void (this.appId = appId);
  isInstalled = async () => this.settings().weChatInstalled;
  isSupported = async () => this.settings().weChatInstalled && this.settings().weChatSupported;
  /**
   * The answer is dropped here, so a cancelled launch completes just like a sent one;
   * `shareLocalImage` hands its `errCode` on.
   */
  launchMiniProgram = async (program: object) => void (await this.take('launchMiniProgram', program));
  shareLocalImage = (image: object) => this.take('shareLocalImage', image);
  shareWebpage = async (page: object) => void (await this.take('shareWebpage', page));
  shareMiniProgram = async (card: object) => void (await this.take('shareMiniProgram', card));

  private async take(operation: Operation, message: object) {
    if (!this.settings().weChatInstalled) throw new Error('WeChat is not installed');
    if (this.reaction === 'refuse') throw new Error('WeChat refused the message');
    // A cancelled message is recorded too; an uninstalled WeChat or a refusal has thrown before
    // this.
    this.received.push({ operation, message });
    return { errCode: this.reaction === 'cancel' ? USER_CANCELLED : 0 };
  }
}
