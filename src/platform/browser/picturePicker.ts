/*
 * Lets the person pick pictures through a file field and keeps copies in a directory below the
 * cache. `pick` asks for the permission, waits for the choice and then hands each file to `keep`,
 * which checks it, cuts it if a size is wanted and stores it. Failures reach the caller as a
 * `PickFailure`.
 */
import type { PermissionName } from '../permissions';
import { middleOf, PickFailure, type PickedPicture, type PickOptions, type PicturePicker } from '../picturePicker';
import { ids } from './deviceId';
import { files, writeBlob } from './files';
import { permissions } from './permissions';

const DIRECTORY = `${files.cacheDirectory}/picked`;

/** The person's pictures are files of the computer. */
export const picturePicker: PicturePicker = {
  takePhoto: ({ front, ...options } = {}) => pick('camera', { capture: front ? 'user' : 'environment' }, options),
  choosePhotos: ({ limit = 1, ...options } = {}) => pick('photos', { multiple: limit > 1 }, options, limit),
  removeTemporaryFiles: async () => {
    for (const name of await files.list(DIRECTORY)) await files.delete(`${DIRECTORY}/${name}`);
  },
};

async function pick(permission: PermissionName, field: Partial<HTMLInputElement>, options: PickOptions, limit = 1) {
  const state = await permissions.request(permission);
  if (state === 'unavailable') throw new PickFailure('NO_CAMERA');
  if (state !== 'granted' && state !== 'limited') throw new PickFailure('NO_PERMISSION');
  // Stays outside the `try`, so that a cancelled choice is not reported as `UNREADABLE`.
  const chosen = await chooseFiles(field);
  options.onProcessing?.();
  try {
    await files.makeDirectory(DIRECTORY);
    // The field knows only one or many: with a limit of 3 and five files chosen, the first three
    // are kept. One unreadable picture fails the whole pick.
    return await Promise.all(chosen.slice(0, limit).map((file) => keep(file, options)));
  } catch (error) {
    throw new PickFailure('UNREADABLE', error);
  }
}

const chooseFiles = (field: Partial<HTMLInputElement>) =>
  new Promise<File[]>((resolve, reject) => {
    const input = document.createElement('input');
    Object.assign<HTMLElement, Partial<HTMLInputElement>>(input, { type: 'file', accept: 'image/*', ...field });
    input.onchange = () => resolve(Array.from(input.files ?? []));
    input.oncancel = () => reject(new PickFailure('CANCELLED'));
    input.click();
  });

async function keep(file: File, { size }: PickOptions): Promise<PickedPicture> {
  const picture = await createImageBitmap(file); // also finds out whether it is one
  const kept = size ? await cut(picture, size) : file;
  picture.close();
  // An untouched "tree.HEIC" keeps "HEIC". A cut picture is a JPEG whatever its old name says, so
  // its extension comes from its type: "image/jpeg" gives "jpeg".
  const extension = kept === file && /\.\w+$/.test(file.name) ? file.name.split('.').at(-1) : kept.type.split('/')[1];
  const path = `${DIRECTORY}/${ids.timeBased()}.${extension}`;
  await writeBlob(path, kept);
  return { path, mime: kept.type, name: file.name };
}

function cut(picture: ImageBitmap, { width, height }: NonNullable<PickOptions['size']>) {
  const canvas = new OffscreenCanvas(width, height);
  const part = middleOf(picture, { width, height });
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, part.originX, part.originY, part.width, part.height, 0, 0, width, height);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
}
