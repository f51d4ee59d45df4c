import type { RefObject } from 'react';

import type { Hud } from '../../../common/components/dialogs/Hud';
import type { Session } from '../../../ground/session';
import { phone } from '../../../platform/phone';
import { askForPictures } from '../components/askForPictures';
import type { PhotoToUpload } from '../MineHealthRecord';

/** How many photos a record has at most. */
export const MOST_PHOTOS = 9;

/**
 * Asks for photos of a report, in full size, or nobody could read them. Until they are uploaded they lie with the
 * account's own data, and so leave the phone with it.
 */
export function askForPhotos(
  session: Session,
  hud: RefObject<Hud | null>,
  limit: number,
  onPhotos: (photos: PhotoToUpload[]) => void,
) {
  const files = session.cache('report_photos');
  askForPictures(hud, { limit }, async (pictures) => {
    await files.ensureDir();
    const photos = pictures.map(async ({ path, mime }) => {
      const name = `${phone.ids.timeBased()}.${path.split('.').at(-1)}`;
      await files.download(name, `file://${path}`);
      return { path: files.fullPath(name), mime };
    });
    const kept = await Promise.all(photos);
    hud.current?.dismiss();
    onPhotos(kept);
  });
}

export async function discardPhotos(photos: readonly PhotoToUpload[]) {
  for (const { path } of photos) {
    await phone.files.delete(path).catch((error: unknown) => console.warn('A photo stays on the phone', error));
  }
}
