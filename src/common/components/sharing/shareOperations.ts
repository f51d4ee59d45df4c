/*
 * Carries out what a person can do with a `ShareMessage`: send it to WeChat as a picture, web page
 * or mini program card, save its picture, or copy its link. The WeChat operations run inside
 * `withWeChat`, which first asks `hasWeChat` and logs a failure instead of passing it on. Those
 * that need a picture go through `withPicture`, which captures the view and drops the capture
 * afterwards.
 */
import { CONFIG } from '../../../ground/requests';
import { dropCapture } from '../../../platform/captures';
import { phone } from '../../../platform/phone';
import type { Capturable } from '../../../platform/views/CapturableView';
import type { WeChatScene } from '../../../platform/weChat';
import logo from '../../img/login_pic_logo.png';
import { checkPhotoLibraryPermission } from '../permissions/checkPhotoLibraryPermission';
import { hasWeChat } from './hasWeChat';
import type { ShareMessage } from './ShareMessage';

/** None of these rejects, so that a sheet can wait for one and then close. */
export type ShareOperation = (message: ShareMessage, scene?: WeChatScene) => void | Promise<void>;

/** Completes without a file when the view could not be drawn. */
export async function captureView(view?: Capturable) {
  try {
    // The `await` matters: without it a rejected capture would leave the function before `catch`
    // could turn it into `undefined`.
    return await view?.capture();
  } catch (error) {
    console.error('Cannot make a picture of a view', error);
    return undefined;
  }
}

/**
 * The capture is dropped whether `work` fulfils or rejects. `work` has to return a promise, as one
 * that threw at once would never reach `finally`. The result must not refer to the picture, which
 * is gone by then.
 */
async function withPicture<Result>(view: Capturable | undefined, work: (picture?: string) => Promise<Result>) {
  const picture = await captureView(view);
  return work(picture).finally(() => dropCapture(picture));
}

export const toShareLocalImage = ({ viewRef }: ShareMessage, scene: WeChatScene = 0) =>
  withWeChat(async () => {
    const { errCode } = await withPicture(viewRef, (imageUrl = '') => phone.weChat.shareLocalImage({ imageUrl, scene }));
    // WeChat can complete with another code without rejecting, and then no toast appears.
    if (errCode === 0) phone.toast.show('分享成功');
  });

export const toShareWebpage = (message: ShareMessage, scene: WeChatScene = 0) =>
  withWeChat(() => {
    const { title = '', description = '', webpageUrl = '' } = message;
    return phone.weChat.shareWebpage({ title, description, thumbImageUrl: chooseThumb(message), webpageUrl, scene });
  });

export const toShareMiniProgram = (message: ShareMessage, scene: WeChatScene = 0) =>
  withWeChat(() => {
    const { title = '', description = '', path = '', userName = '' } = message;
    // Defaults replace only `undefined`, so a caller can pass an empty `webpageUrl` and keep it.
    const { webpageUrl = CONFIG.app_download_url, miniProgramType = 0 } = message;
    return phone.weChat.shareMiniProgram({
      title,
      description,
      thumbImageUrl: chooseThumb(message),
      userName: CONFIG.wx_mini_programs[userName] ?? '',
      path,
      scene,
      webpageUrl,
      miniProgramType,
    });
  });

export async function toSaveImage({ viewRef }: ShareMessage) {
  // The order spares the person a needless question: with no picture, the permission is not
  // checked and the result is false.
  const isSaved = await withPicture(
    viewRef,
    async (picture) => picture !== undefined && (await checkPhotoLibraryPermission()) && save(picture),
  );
  phone.toast.show(isSaved ? '保存成功' : '保存失败');
}

export function toCopyUrl({ webpageUrl = '' }: ShareMessage) {
  phone.clipboard.setText(webpageUrl);
  phone.toast.show('复制成功');
}

/**
 * `share` may reject. It ends here, so a failed share is logged without a toast.
 */
async function withWeChat(share: () => Promise<void>) {
  try {
    if (await hasWeChat()) await share();
  } catch (error) {
    console.error('WeChat did not take what was shared', error);
  }
}

/** The message keeps the choice, for whoever shares it again. */
function chooseThumb(message: ShareMessage) {
  // An empty `thumbImageUrl` falls through to the picture because of `||`, while the logo stands
  // in only when `thumbImage` is undefined.
  const { thumbImageUrl, thumbImage = logo } = message;
  return (message.thumbImageUrl = thumbImageUrl || phone.pictures.addressOf(thumbImage));
}

/**
 * Turns a refusal into false, so that `toSaveImage` can still show its failure toast.
 */
async function save(picture: string) {
  try {
    await phone.photoLibrary.save(picture);
    return true;
  } catch (error) {
    console.error('The photo library did not take a picture', error);
    return false;
  }
}
