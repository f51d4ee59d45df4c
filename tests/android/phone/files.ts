/*
 * Carries out the app's file calls on real files in the storage's folder, so they outlast a
 * restart with the same storage. Files are named by `file:` URLs, as the script expects, and
 * turned back into paths for Node. The asynchronous calls go through the engine, whose time stands
 * still until the disk or the server has answered.
 */
import { mkdirSync } from 'node:fs';
import { cp, mkdir, readdir, rename, rm, stat, writeFile } from 'node:fs/promises';
import { pathToFileURL } from 'node:url';

import type { AndroidPhone } from './AndroidPhone';
import { ask } from './network';

type Way = { from: string; to: string };

/** The app's files lie in a folder of this machine. */
export function fileSystemModule({ engine: { promising }, storage }: AndroidPhone) {
  function directory(name: string) {
    // The slash at the end stays in the URL, so a file's name can be appended to it directly.
    const url = pathToFileURL(`${storage.directory}/${name}/`);
    // Done at once, because the script reads these folders as constants, not as promises. A folder
    // that exists keeps its content.
    mkdirSync(url, { recursive: true });
    return url.href;
  }
  return {
    documentDirectory: directory('files'),
    cacheDirectory: directory('cache'),
    getInfoAsync: promising((uri: string) =>
      stat(new URL(uri)).then(
        (file) => ({ exists: true, isDirectory: file.isDirectory(), size: file.size, modificationTime: file.mtimeMs / 1000 }),
        () => ({ exists: false }),
      ),
    ),
    makeDirectoryAsync: promising((uri: string) => mkdir(new URL(uri), { recursive: true })),
    readDirectoryAsync: promising((uri: string) => readdir(new URL(uri))),
    deleteAsync: promising((uri: string) => rm(new URL(uri), { recursive: true, force: true })),
    writeAsStringAsync: promising((uri: string, data: string, how: { encoding: BufferEncoding }) =>
      writeFile(new URL(uri), data, how),
    ),
    copyAsync: promising(({ from, to }: Way) => cp(new URL(from), new URL(to))),
    moveAsync: promising(({ from, to }: Way) => rename(new URL(from), new URL(to))),
    networkTaskCancelAsync: promising(() => {}),
    downloadResumableStartAsync: promising(async (url: string, uri: string, _id: string, request: { headers?: HeadersInit }) => {
      const { status, headers, body } = await ask(url, request);
      // The body is written whatever the status is, and the answer waits for the file to be
      // complete.
      await writeFile(new URL(uri), body);
      // A plain object, because results reach the script by way of JSON.
      return { status, headers: Object.fromEntries(headers) };
    }),
  };
}

/** Nothing is painted here, so every picture of a view is the logo. */
export async function takePicture({ storage }: AndroidPhone) {
  // The name is fixed, so a new picture replaces the last. The cache folder has to exist by then;
  // the file system module makes it.
  const url = pathToFileURL(`${storage.directory}/cache/view.png`);
  await cp('public/logo.png', url);
  return url.href;
}
