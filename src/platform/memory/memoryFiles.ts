/*
 * Keeps a file system in one flat map from absolute path to content, with no tree behind it. What
 * lies in a directory is found by comparing the beginnings of paths, so the slash after a
 * directory's name matters throughout. Downloads and uploads do go over the network.
 */
import { fetchFile } from '../fetchFile';
import type { Files } from '../files';

const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

export function memoryFiles(): Files {
  /** A directory holds null. */
  const contents = new Map<string, { bytes: Uint8Array<ArrayBuffer>; time: number } | null>();

  function read(path: string) {
    const file = contents.get(path);
    // Also thrown for a directory, whose null counts as no file.
    if (!file) throw new Error(`No such file: ${path}`);
    return file.bytes;
  }

  const write = (path: string, bytes: Uint8Array<ArrayBuffer>) => void contents.set(path, { bytes, time: Date.now() });

  return {
    documentDirectory: '/documents',
    cacheDirectory: '/cache',
    // `has` and not `get`, since a directory's null would look like a missing path.
    exists: async (path) => contents.has(path),
    makeDirectory: async (path) => void contents.set(path, null),
    list: async (directory) =>
      [...contents.keys()].filter((path) => path.startsWith(`${directory}/`)).map((path) => path.slice(directory.length + 1)),
    async entries(directory) {
      if (!contents.has(directory)) throw new Error(`No such directory: ${directory}`);
      // Direct children only: for "/cache", "/cache/a.png" is listed and "/cache/captures/b.png"
      // is not.
      return [...contents]
        .filter(([path]) => parentOf(path) === directory)
        .map(([path, file]) => ({
          name: path.slice(directory.length + 1),
          size: file?.bytes.length ?? 0,
          time: file?.time ?? 0,
          isFile: Boolean(file),
        }));
    },
    write: async (path, data, encoding) => write(path, Uint8Array.from(Buffer.from(data, encoding))),
    readBlob: async (path) => new Blob([read(path)]),
    writeBlob: async (path, blob) => write(path, new Uint8Array(await blob.arrayBuffer())),
    copy: async (from, to) => write(to, read(from)),
    async move(from, to) {
      // Reading comes first, so a missing source throws before anything changes. The moved file
      // gets the present time.
      write(to, read(from));
      contents.delete(from);
    },
    // The added slash protects neighbours: deleting "/cache/a" takes "/cache/a/b" along but leaves
    // "/cache/ab". A path that does not exist is no error.
    delete: async (path) =>
      [...contents.keys()].filter((key) => key === path || key.startsWith(`${path}/`)).forEach((key) => contents.delete(key)),
    clearWebCache: async () => {},
    sizeOf: async (path) => read(path).length,
    async download({ url, headers, path }) {
      const { status, body } = await fetchFile(url, headers);
      // Written whatever the status, so the body of a 404 lands at `path` too.
      write(path, new Uint8Array(await body.arrayBuffer()));
      return { status, type: body.type };
    },
    async upload({ url, headers, path }) {
      const answer = await fetch(url, { method: 'PUT', headers, body: read(path) });
      return { status: answer.status };
    },
  };
}
