/*
 * Keeps a file tree in one IndexedDB store, with the full path as key. A file is stored as a
 * `File` and a directory as `null`, so only a missing key means that nothing is there. Content is
 * written through `writeBlob`, which needs the parent directory to exist, and is read through
 * `readFile`, which refuses directories. Listing and deleting work on the range of keys below a
 * directory.
 */
import { fetchFile } from '../fetchFile';
import type { Files } from '../files';
import { NetworkError } from '../http';
import { database } from './database';

export const pathOf = (fileUrl: string) => fileUrl.replace(/^file:\/\//, '');
/** What lies in a directory, also further down: "0" follows "/". */
const inside = (directory: string) => IDBKeyRange.bound(`${directory}/`, `${directory}0`, false, true);
const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

export async function readFile(path: string) {
  const file = await (await database).get('files', path);
  // Catches both cases: `undefined` for a path that is not there and `null` for a directory.
  if (!file) throw new Error(`No such file: ${path}`);
  return file;
}

export async function writeBlob(path: string, file: Blob) {
  const transaction = (await database).transaction('files', 'readwrite');
  // As on a phone, a file needs its directory.
  if ((await transaction.store.getKey(parentOf(path))) === undefined) throw new Error(`No such directory: ${parentOf(path)}`);
  // A `File` carries the time of its change, which the bytes alone have not.
  await transaction.store.put(new File([file], '', { type: file.type, lastModified: Date.now() }), path);
  await transaction.done;
}

function bytesOf(data: string, encoding: 'utf-8' | 'base64') {
  // `atob` gives one character for each byte, so "TWFu" becomes "Man" and then 77, 97, 110.
  return encoding === 'utf-8' ? data : Uint8Array.from(atob(data), (character) => character.charCodeAt(0));
}

export const files: Files = {
  documentDirectory: '/documents',
  cacheDirectory: '/cache',

  exists: async (path) => (await (await database).getKey('files', path)) !== undefined,

  async makeDirectory(path) {
    const transaction = (await database).transaction('files', 'readwrite');
    // Adds the missing parents too: "/cache/a/b" puts "/cache/a/b", "/cache/a" and "/cache", and
    // then the empty parent ends the loop. The path has to begin with "/".
    for (let directory = path; directory; directory = parentOf(directory)) await transaction.store.put(null, directory);
    await transaction.done;
  },

  async list(directory) {
    const paths = await (await database).getAllKeys('files', inside(directory));
    // The range reaches all depths, so deeper paths are dropped here: below "/cache", "picked"
    // stays and "picked/x.jpg" goes.
    return paths.map((path) => path.slice(directory.length + 1)).filter((name) => !name.includes('/'));
  },

  async entries(directory) {
    const { store } = (await database).transaction('files');
    if ((await store.getKey(directory)) === undefined) throw new Error(`No such directory: ${directory}`);
    // Both results come in key order from the same transaction, so the same index means the same
    // path in both.
    const [paths, files] = await Promise.all([store.getAllKeys(inside(directory)), store.getAll(inside(directory))]);
    return paths.flatMap((path, index) => {
      const name = path.slice(directory.length + 1);
      const file = files[index];
      const time = file instanceof File ? file.lastModified : 0;
      return name.includes('/') ? [] : [{ name, size: file?.size ?? 0, time, isFile: Boolean(file) }];
    });
  },

  write: (path, data, encoding) => writeBlob(path, new Blob([bytesOf(data, encoding)])),

  readBlob: readFile,
  writeBlob,

  copy: async (from, to) => writeBlob(to, await readFile(from)),

  async move(from, to) {
    await files.copy(from, to);
    await files.delete(from);
  },

  async delete(path) {
    const transaction = (await database).transaction('files', 'readwrite');
    await transaction.store.delete(path);
    // The range leaves out the path itself, hence two deletions. Deleting "/cache/a" does not
    // touch "/cache/ab".
    await transaction.store.delete(inside(path));
    await transaction.done;
  },

  clearWebCache: async () => {}, // out of a page's reach

  sizeOf: async (path) => (await readFile(path)).size,

  async download({ url, headers, path }) {
    const { status, body } = await fetchFile(url, headers);
    await writeBlob(path, body);
    return { status, type: body.type };
  },

  async upload({ url, headers, path }) {
    // The file is read before `fetch` is called, so a missing file throws its own error and only a
    // failed request becomes a `NetworkError`.
    const { status } = await fetch(url, { method: 'PUT', headers, body: await readFile(path) }).catch((cause: unknown) => {
      throw new NetworkError({ cause });
    });
    return { status };
  },
};

/**
 * The address at which the page itself can show a file; release it with `URL.revokeObjectURL`. With a `type` the browser
 * takes the file for nothing else, whatever it says of itself.
 */
export async function objectUrlOf(path: string, type?: string) {
  const file = await readFile(path);
  return URL.createObjectURL(type ? new Blob([file], { type }) : file);
}
