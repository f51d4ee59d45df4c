/*
 * Plays the part of a phone's package installer. `download` returns an id at once while `follow`
 * goes on in the background and writes its progress into `downloads`, which callers poll by that
 * id. A finished download leaves its version in the phone's settings, where `install` takes it up
 * as the app's version.
 */
import { DownloadStatus, type DownloadState, type Installer } from '../installer';
import { virtualPhone } from './virtualPhone';

const downloads = new Map<number, DownloadState>();
let lastId = 0;

/** What was fetched is never run: the phone reads the version from its first line, and shows that from then on. */
export const installer: Installer = {
  async download(url) {
    const id = ++lastId;
    downloads.set(id, { status: DownloadStatus.RUNNING, totalBytes: 0, receivedBytes: 0 });
    void follow(id, url);
    return id;
  },
  getDownloadStatus: async (id) => downloads.get(id) ?? null,
  isApkDownloaded: async (version) => virtualPhone.settings.installerOnPhone === version,
  async install() {
    virtualPhone.change({ appVersion: virtualPhone.settings.installerOnPhone, installerOnPhone: '', scriptLabel: '' });
    location.reload();
  },
};

async function follow(id: number, url: string) {
  const file = await fetchFile(url);
  if (!file) return downloads.set(id, { status: DownloadStatus.FAILED, totalBytes: 0, receivedBytes: 0 });
  try {
    await virtualPhone.downloads.run(file.size, (progress) => downloads.set(id, { status: DownloadStatus.RUNNING, ...progress }));
    // A file that begins with "lanqi 2.4.0" and a line break gives "2.4.0". A hundred bytes are
    // read, so the whole line has to fit in them.
    const [, version = ''] = /^lanqi (\S+)\n/.exec(await file.slice(0, 100).text()) ?? [];
    virtualPhone.change({ installerOnPhone: version });
    downloads.set(id, { status: DownloadStatus.FINISHED, totalBytes: file.size, receivedBytes: file.size });
  } catch {
    // When the run breaks off, the entry goes, and the status of this id is `null` from then on.
    downloads.delete(id);
  }
}

async function fetchFile(url: string) {
  const answer = await fetch(url).catch(() => null);
  return answer?.ok ? answer.blob() : null;
}
