import { Image } from 'react-native';

import type { Pictures } from '../pictures';

export const pictures: Pictures = {
  sizeOf: (fileUrl) => Image.getSize(fileUrl),
  addressOf: (resource) => Image.resolveAssetSource(resource).uri,
};
