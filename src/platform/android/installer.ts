/*
 * Downloads a new version of the app, tells how far that is, and hands the finished file to the
 * system to install. A download gets a number at once and goes on in the background, while callers
 * poll its state in a map held in memory. The file is first called `part` and becomes an .apk only
 * after its status and first bytes were checked. Both `isApkDownloaded` and `install` rest on that
 * name, so it must not be given earlier.
 */
import { cacheDirectory, createDownloadResumable, getContentUriAsync, readAsStringAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';

import { DownloadStatus, type DownloadState, type Installer } from '../installer';
import { files } from './files';

const DIRECTORY = `${(cacheDirectory ?? '').replace(/^file:\/\//, '')}installer`;
/** "PK": every installer is an archive, and begins like one. A sign-in page of a hotel does not. */
const ARCHIVE_START = 'UEs=';
const MAY_READ = 1;

const downloads = new Map<number, DownloadState>();
/**
 * Other characters than letters, digits, underscores and dots become underscores, so a version
 * cannot add a directory: '2.4/0' gives '2.4_0.apk'.
 */
const pathOf = (version: string) => `${DIRECTORY}/${version.replace(/[^\w.]/g, '_')}.apk`;

export const installer: Installer = {
  async download(url, version) {
    // Empties the directory, so that `install` cannot find an older version beside the new one.
    await files.delete(DIRECTORY);
    await files.makeDirectory(DIRECTORY);
    // Entries are replaced but never removed, so the size plus one is always a free number,
    // beginning with 1.
    const id = downloads.size + 1;
    downloads.set(id, { status: DownloadStatus.RUNNING, totalBytes: 0, receivedBytes: 0 });
    void fetchInstaller(id, url, version).catch((error: unknown) => {
      console.warn('The installer did not arrive', error);
      downloads.set(id, { status: DownloadStatus.FAILED, totalBytes: 0, receivedBytes: 0 });
    });
    return id;
  },
  getDownloadStatus: async (id) => downloads.get(id) ?? null,
  isApkDownloaded: (version) => files.exists(pathOf(version)),
  async install() {
    const name = (await files.list(DIRECTORY)).find((file) => file.endsWith('.apk'));
    if (!name) throw new Error('There is no installer on the phone');
    const data = await getContentUriAsync(`file://${DIRECTORY}/${name}`);
    const type = 'application/vnd.android.package-archive';
    await startActivityAsync('android.intent.action.VIEW', { data, type, flags: MAY_READ });
  },
};

/** It gets its name once all of it is there. */
async function fetchInstaller(id: number, url: string, version: string) {
  const part = `${DIRECTORY}/part`;
  const transfer = createDownloadResumable(url, `file://${part}`, {}, ({ totalBytesWritten, totalBytesExpectedToWrite }) =>
    downloads.set(id, {
      status: DownloadStatus.RUNNING,
      totalBytes: totalBytesExpectedToWrite,
      receivedBytes: totalBytesWritten,
    }),
  );
  const answer = await transfer.downloadAsync();
  // Two bytes make four characters of base64, the last one padding, so the comparison is exact.
  const start = await readAsStringAsync(`file://${part}`, { encoding: 'base64', position: 0, length: 2 });
  if (answer?.status !== 200 || start !== ARCHIVE_START) throw new Error('This is no installer');
  await files.move(part, pathOf(version));
  const size = await files.sizeOf(pathOf(version));
  downloads.set(id, { status: DownloadStatus.FINISHED, totalBytes: size, receivedBytes: size });
}
