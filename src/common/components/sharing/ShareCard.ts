import { Loadable } from '../../../ground/Loadable';
import type { Session } from '../../../ground/session';
import { dropCapture } from '../../../platform/captures';
import { phone } from '../../../platform/phone';
import type { Capturable } from '../../../platform/views/CapturableView';
import { checkPhotoLibraryPermission } from '../permissions/checkPhotoLibraryPermission';
import type { ShareMessage } from './ShareMessage';
import { captureView } from './shareOperations';

interface ShareCardParts {
  content: Capturable;
  /** Names what the mini program's code opens; without it the card has no such code. */
  codeFor?: Pick<ShareMessage, 'qnrId' | 'appName'>;
  session: Pick<Session, 'requestHealthCenterApi'>;
}

/** A share card in the making: the picture of the screen, and the code that only the server can draw. */
export class ShareCard {
  private readonly content = new Loadable(() => this.make());
  private drawing?: Promise<string | undefined>;
  private isAbandoned = false;

  constructor(private readonly parts: ShareCardParts) {}

  get status() {
    const { state } = this.content;
    return state === 'loaded' ? 'finish' : state === 'failed' ? 'error' : state;
  }

  /** The picture's file. */
  get uri() {
    return this.content.value?.uri;
  }

  /** In pixels, as the height. */
  get contWidth() {
    return this.content.value?.width || 1;
  }

  get contHeight() {
    return this.content.value?.height ?? 0;
  }

  get qrCode() {
    return this.content.value?.qrCode;
  }

  async _prepareThumb() {
    await this.content.load();
  }

  /** The person has closed it, so that no question may come up any more. */
  abandon() {
    this.isAbandoned = true;
    void this.drawing?.then(dropCapture);
  }

  private async make() {
    const { codeFor } = this.parts;
    const picture = await this._captureOriginal();
    return { ...picture, qrCode: codeFor && (await this._getMiniProgramQRCode(codeFor)) };
  }

  private async _captureOriginal() {
    this.drawing = captureView(this.parts.content);
    const uri = await this.drawing;
    if (!uri) throw new Error('There is no picture of the screen');
    const { width, height } = await phone.pictures.sizeOf(uri);
    if (this.isAbandoned) throw new Error('Nobody waits for the card any more');
    // Before the card shows, so that nobody first makes one that the phone cannot keep.
    if (phone.platformName === 'android' && !(await checkPhotoLibraryPermission())) {
      throw new Error('The photo library is closed to the app');
    }
    return { uri, width, height };
  }

  private async _getMiniProgramQRCode({ qnrId, appName = 'quillanbrosway' }: Pick<ShareMessage, 'qnrId' | 'appName'>) {
    try {
      const answer = await this.parts.session.requestHealthCenterApi<{ image_str?: string }>(
        `/mini_program/${encodeURIComponent(appName)}/wxacode`,
        { request: { method: 'POST', body: { scene: qnrId, page: 'pages/qnr_info/qnr_info', width: 52 } } },
      );
      if (!answer?.image_str) throw new Error('The server sent no code');
      return answer.image_str;
    } catch (error) {
      phone.toast.show('网络异常，请重试');
      throw error;
    }
  }
}
