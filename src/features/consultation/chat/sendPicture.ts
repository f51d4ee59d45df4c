/*
 * Takes a picture from the camera or the album, copies it into the chat's file cache and hands it
 * to the chat as an image message. The order matters: the copy must be complete before the
 * picker's temporary files are removed at the end.
 */
import { show } from '../../../common/components/dialogs/toast';
import { clock } from '../../../ground/clock';
import { phone } from '../../../platform/phone';
import { PickFailure, type PickedPicture } from '../../../platform/picturePicker';
import type { Draft } from '../delivery';
import { wrap, type MessageFileCache } from '../MessageFileCache';

interface Chat {
  readonly _fileCache: MessageFileCache;
  send(draft: Draft): Promise<unknown>;
}

const QUALITY = 0.618;

/** Completes once the picture is on its way, or the person has chosen none. */
export async function sendPicture(chat: Chat, way: 'takePhoto' | 'choosePhotos') {
  const { picturePicker } = phone;
  try {
    const [picture] = await picturePicker[way]({ quality: QUALITY });
    // Without this await the removal in finally could start before the copy is done.
    if (picture) await send(chat, picture);
  } catch (error) {
    console.warn('There is no picture to send', error);
    // Failures of the picker show a toast only for a missing permission; others are just logged.
    if (!(error instanceof PickFailure)) show('发送失败，请重试');
    else if (error.code === 'NO_PERMISSION') show('无访问权限');
  } finally {
    await picturePicker.removeTemporaryFiles().catch((error: unknown) => console.warn(error));
  }
}

async function send(chat: Chat, { path, name }: PickedPicture) {
  const address = `file://${path}`;
  const uri = wrap(address);
  await chat._fileCache.getCachedFile(uri); // the picker's own file will not stay
  // A failed measurement gives undefined, which spreads to nothing; the message goes out without
  // width and height, and PictureBubble draws a square.
  const size = await phone.pictures.sizeOf(address).catch((error: unknown) => console.warn('A picture has no size', error));
  const file_name = name ?? `${clock.dayjs().format('YYYY-MM-DD_HH:mm')}.${path.split('.').at(-1)}`;
  // Not awaited, so slow sending does not hold up the removal, and its failures do not reach the
  // toast of sendPicture.
  void chat.send({ type: 'image', content: { ...size, file_name, uri } });
}
