import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

import { middleOf, PickFailure, type PickedPicture, type PickOptions, type PicturePicker } from '../picturePicker';
import { files } from './files';
import { permissions } from './permissions';

/** Where the two libraries leave their files. */
const DIRECTORIES = ['ImagePicker', 'ImageManipulator'];

const codes: Record<string, string> = {
  ERR_USER_REJECTED_PERMISSIONS: 'NO_PERMISSION',
  ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT: 'NO_CAMERA',
};

export const picturePicker: PicturePicker = {
  async takePhoto({ front, ...options } = {}) {
    if ((await permissions.request('camera')) !== 'granted') throw new PickFailure('NO_PERMISSION');
    const { CameraType, launchCameraAsync } = await import('expo-image-picker');
    return pick(launchCameraAsync, { cameraType: front ? CameraType.front : CameraType.back }, options);
  },
  // The system's own list of photos needs no permission.
  async choosePhotos({ limit = 1, ...options } = {}) {
    const { launchImageLibraryAsync } = await import('expo-image-picker');
    return pick(launchImageLibraryAsync, { allowsMultipleSelection: limit > 1, selectionLimit: limit }, options);
  },
  async removeTemporaryFiles() {
    await Promise.all(DIRECTORIES.map((name) => files.delete(`${files.cacheDirectory}/${name}`)));
  },
};

async function pick(
  launch: (options: ImagePickerOptions) => Promise<ImagePickerResult>,
  wishes: ImagePickerOptions,
  options: PickOptions,
) {
  try {
    const { canceled, assets } = await launch({ mediaTypes: 'images', quality: options.quality, ...wishes });
    if (canceled) throw new PickFailure('CANCELLED');
    options.onProcessing?.();
    return await Promise.all(assets.map((asset) => cut(asset, options)));
  } catch (error) {
    if (error instanceof PickFailure) throw error;
    const code = String((error as { code?: unknown }).code);
    throw new PickFailure(codes[code] ?? code, error);
  }
}

async function cut(asset: ImagePickerAsset, { size }: PickOptions): Promise<PickedPicture> {
  const name = asset.fileName ?? undefined;
  if (!size) return { path: pathOf(asset.uri), mime: asset.mimeType ?? 'image/jpeg', name };
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = await ImageManipulator.manipulate(asset.uri).crop(middleOf(asset, size)).resize(size).renderAsync();
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  return { path: pathOf(uri), mime: 'image/jpeg', name };
}

const pathOf = (uri: string) => uri.replace(/^file:\/\//, '');
