import * as FileSystem from 'expo-file-system/legacy';

import type { Files } from '../files';

const uriOf = (path: string) => `file://${path}`;
const pathOf = (uri: string | null) => (uri ?? '').replace(/^file:\/\//, '').replace(/\/$/, '');

export const files: Files = {
  documentDirectory: pathOf(FileSystem.documentDirectory),
  cacheDirectory: pathOf(FileSystem.cacheDirectory),
  exists: async (path) => (await FileSystem.getInfoAsync(uriOf(path))).exists,
  makeDirectory: (path) => FileSystem.makeDirectoryAsync(uriOf(path), { intermediates: true }),
  list: (directory) => FileSystem.readDirectoryAsync(uriOf(directory)),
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
  readBlob: async (path) => (await fetch(uriOf(path))).blob(),
  async writeBlob(path, blob) {
    const dataUrl = await new Promise<string>((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result));
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(blob);
    });
    await files.write(path, dataUrl.slice(dataUrl.indexOf(',') + 1), 'base64');
  },
  copy: (from, to) => FileSystem.copyAsync({ from: from.startsWith('content://') ? from : uriOf(from), to: uriOf(to) }),
  move: (from, to) => FileSystem.moveAsync({ from: uriOf(from), to: uriOf(to) }),
  delete: (path) => FileSystem.deleteAsync(uriOf(path), { idempotent: true }),
  async sizeOf(path) {
    const file = await FileSystem.getInfoAsync(uriOf(path));
    if (!file.exists) throw new Error(`No such file: ${path}`);
    return file.size;
  },
  async download({ url, headers, path }) {
    const answer = await FileSystem.downloadAsync(url, uriOf(path), { headers });
    const [, type] = Object.entries(answer.headers).find(([name]) => name.toLowerCase() === 'content-type') ?? [];
    return { status: answer.status, type };
  },
  upload: ({ url, headers, path }) =>
    FileSystem.uploadAsync(url, uriOf(path), {
      headers,
      httpMethod: 'PUT',
      uploadType: FileSystem.FileSystemUploadType.BINARY_CONTENT,
    }),
};
