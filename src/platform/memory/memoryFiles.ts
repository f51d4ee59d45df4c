import type { Files } from '../files';

export function memoryFiles(): Files {
  const contents = new Map<string, Uint8Array<ArrayBuffer> | null>();

  function read(path: string) {
    const content = contents.get(path);
    if (!content) throw new Error(`No such file: ${path}`);
    return content;
  }

  return {
    documentDirectory: '/documents',
    cacheDirectory: '/cache',
    exists: async (path) => contents.has(path),
    makeDirectory: async (path) => void contents.set(path, null),
    list: async (directory) =>
      [...contents.keys()].filter((path) => path.startsWith(`${directory}/`)).map((path) => path.slice(directory.length + 1)),
    write: async (path, data, encoding) => void contents.set(path, Uint8Array.from(Buffer.from(data, encoding))),
    copy: async (from, to) => void contents.set(to, read(from)),
    async move(from, to) {
      contents.set(to, read(from));
      contents.delete(from);
    },
    delete: async (path) =>
      [...contents.keys()].filter((key) => key === path || key.startsWith(`${path}/`)).forEach((key) => contents.delete(key)),
    sizeOf: async (path) => read(path).length,
    async download({ url, headers, path }) {
      const answer = await fetch(url, { headers });
      contents.set(path, new Uint8Array(await answer.arrayBuffer()));
      return { status: answer.status, type: answer.headers.get('Content-Type') ?? undefined };
    },
    async upload({ url, headers, path }) {
      const answer = await fetch(url, { method: 'PUT', headers, body: read(path) });
      return { status: answer.status };
    },
  };
}
