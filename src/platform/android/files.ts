import * as FileSystem from 'expo-file-system/legacy';

import type { Files } from '../files';
import { NetworkError } from '../http';

const uriOf = (path: string) => `file://${path}`;
const pathOf = (uri: string | null) => (uri ?? '').replace(/^file:\/\//, '').replace(/\/$/, '');

/** Of web pages, also by an older name, and of images. Android, too, clears them while the app runs. */
const WEB_CACHES = ['WebView', 'org.chromium.android_webview', 'image_cache'];

export const files: Files = {
  documentDirectory: pathOf(FileSystem.documentDirectory),
  cacheDirectory: pathOf(FileSystem.cacheDirectory),
  exists: async (path) => (await FileSystem.getInfoAsync(uriOf(path))).exists,
  makeDirectory: (path) => FileSystem.makeDirectoryAsync(uriOf(path), { intermediates: true }),
  list: (directory) => FileSystem.readDirectoryAsync(uriOf(directory)),
  // Sizes are in bytes and times in milliseconds; Expo gives the time in seconds, hence the factor
  // of 1000.
  async entries(directory) {
    const names = await FileSystem.readDirectoryAsync(uriOf(directory));
    const entries = await Promise.all(
      names.map(async (name) => {
        const file = await FileSystem.getInfoAsync(uriOf(`${directory}/${name}`));
        // It can have gone since its directory was read.
        return file.exists && { name, size: file.size, time: file.modificationTime * 1000, isFile: !file.isDirectory };
      }),
    );
    return entries.filter((entry) => entry !== false);
  },
  write: (path, data, encoding) =>
    FileSystem.writeAsStringAsync(uriOf(path), data, { encoding: encoding === 'utf-8' ? 'utf8' : encoding }),
  async readBlob(path) {
    const answer = await fetch(uriOf(path));
    // A missing file can come back as an answer with a text of its own, which would otherwise be
    // taken for the contents.
    if (!answer.ok) throw new Error(`No such file: ${path}`);
    return answer.blob();
  },
  async writeBlob(path, blob) {
    const dataUrl = await new Promise<string>((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result));
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(blob);
    });
    // A data URL reads 'data:image/png;base64,iVBO…', and only what follows the first comma is the
    // file.
    await files.write(path, dataUrl.slice(dataUrl.indexOf(',') + 1), 'base64');
  },
  copy: (from, to) => FileSystem.copyAsync({ from: from.startsWith('content://') ? from : uriOf(from), to: uriOf(to) }),
  move: (from, to) => FileSystem.moveAsync({ from: uriOf(from), to: uriOf(to) }),
  // Deleting what does not exist is no error; `clearWebCache` relies on this, as not each cache
  // need be there.
  delete: (path) => FileSystem.deleteAsync(uriOf(path), { idempotent: true }),
  async clearWebCache() {
    await Promise.all(WEB_CACHES.map((name) => files.delete(`${files.cacheDirectory}/${name}`)));
  },
  async sizeOf(path) {
    const file = await FileSystem.getInfoAsync(uriOf(path));
    if (!file.exists) throw new Error(`No such file: ${path}`);
    return file.size;
  },
  async download({ url, headers, path }) {
    // The plain download never ends when its body is cut, or stands still for a minute. This kind fails then.
    const transfer = FileSystem.createDownloadResumable(url, uriOf(path), { headers });
    try {
      // Expo gives no result for a transfer that was paused or cancelled, which does not happen
      // before this point.
      const answer = (await transfer.downloadAsync())!;
      const [, type] = Object.entries(answer.headers).find(([name]) => name.toLowerCase() === 'content-type') ?? [];
      return { status: answer.status, type };
    } catch (cause) {
      throw new NetworkError({ cause });
    } finally {
      void transfer.cancelAsync(); // nothing else ends its listening for progress
    }
  },
  upload: ({ url, headers, path }) =>
    FileSystem.uploadAsync(url, uriOf(path), {
      headers,
      httpMethod: 'PUT',
      uploadType: FileSystem.FileSystemUploadType.BINARY_CONTENT,
    }),
};
