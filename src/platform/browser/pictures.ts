import type { Pictures } from '../pictures';
import { pathOf, readFile } from './files';

export const pictures: Pictures = {
  async sizeOf(fileUrl) {
    const picture = await createImageBitmap(await readFile(pathOf(fileUrl)));
    const { width, height } = picture;
    picture.close();
    return { width, height };
  },
  // The build turns the pictures of the app into sources with an address.
  addressOf: (resource) => new URL((resource as { uri: string }).uri, document.baseURI).href,
};
