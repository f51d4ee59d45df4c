import type { PhotoLibrary } from '../photoLibrary';

export const photoLibrary: PhotoLibrary = {
  async save(fileUrl) {
    const { Asset } = await import('expo-media-library');
    return (await Asset.create(fileUrl)).id;
  },
};
