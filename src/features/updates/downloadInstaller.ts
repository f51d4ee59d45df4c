/*
 * Starts the download of an installer through the phone, then asks every 300 ms how it stands
 * until it ends. Running states go to the caller's callback.
 */
import { sleep } from '../../ground/async';
import { DownloadStatus, type DownloadState } from '../../platform/installer';
import { phone } from '../../platform/phone';
import type { AppVersionInfo } from './checkAppVersion';

const POLL_MS = 300;

/** Completes when the installer has arrived; fails when its download has failed, or is gone. */
export async function downloadInstaller({ url, version }: AppVersionInfo, onProgress: (state: DownloadState) => void) {
  const id = await phone.installer.download(url, version);
  for (;;) {
    const state = await phone.installer.getDownloadStatus(id).catch((error: unknown) => {
      console.warn('Cannot ask how the download stands', error);
      return undefined;
    });
    // Null means that the download is gone. Undefined means only that the question failed, so it
    // is asked again after the pause.
    if (state === null || state?.status === DownloadStatus.FAILED) throw new Error('The download of the installer has failed');
    if (state?.status === DownloadStatus.FINISHED) return;
    if (state?.status === DownloadStatus.RUNNING) onProgress(state);
    await sleep(POLL_MS);
  }
}
