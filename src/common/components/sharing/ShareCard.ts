import { makeAutoObservable } from 'mobx';

import type { Session } from '../../../ground/session';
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
  status: 'init' | 'loading' | 'finish' | 'error' = 'init';
  /** The picture's file, and its size in pixels. */
  uri?: string;
  contWidth = 1;
  contHeight = 0;
  qrCode?: string;
  private isAbandoned = false;

  constructor(private readonly parts: ShareCardParts) {
    makeAutoObservable<this, 'parts' | 'isAbandoned'>(this, { parts: false, isAbandoned: false });
  }

  async _prepareThumb() {
    this.set({ status: 'loading' });
    try {
      await this._captureOriginal();
      if (this.parts.codeFor) this.set({ qrCode: await this._getMiniProgramQRCode(this.parts.codeFor) });
      this.set({ status: 'finish' });
    } catch (error) {
      console.error('Cannot make a share card', error);
      this.set({ status: 'error' });
    }
  }

  /** The person has closed it, so that no question may come up any more. */
  abandon() {
    this.isAbandoned = true;
  }

  private async _captureOriginal() {
    const uri = await captureView(this.parts.content);
    if (!uri) throw new Error('There is no picture of the screen');
    const { width, height } = await phone.pictures.sizeOf(uri);
    if (this.isAbandoned) throw new Error('Nobody waits for the card any more');
    if (phone.platformName === 'android') await passThroughLibrary(uri);
    this.set({ uri, contWidth: width || 1, contHeight: height });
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

  private set(changes: Partial<Pick<ShareCard, 'status' | 'uri' | 'contWidth' | 'contHeight' | 'qrCode'>>) {
    Object.assign(this, changes);
  }
}

/** Proves, before the card shows, that the phone lets the app keep pictures. The library ends as it was. */
async function passThroughLibrary(uri: string) {
  if (!(await checkPhotoLibraryPermission())) throw new Error('The photo library is closed to the app');
  await phone.photoLibrary.delete(await phone.photoLibrary.save(uri));
}
