/*
 * Runs one check at a time through three sources: a newer app version, a script package that waits
 * for a restart, and a new script package. The first source with something to offer asks the
 * person and ends the check, even if they decline. The steps share `status` and
 * `downloadProgress`, which observers can follow, and their errors end up in `checkForUpdate`,
 * except for a failed installation.
 */
import { action, makeObservable, observable } from 'mobx';

import { Dialog } from '../../common/components/dialogs/Dialog';
import { phone } from '../../platform/phone';
import { checkAppVersion, type AppVersionInfo, type VersionCheck } from './checkAppVersion';
import { downloadInstaller } from './downloadInstaller';
import { formatBytes } from './formatBytes';

export const STATUS = { NONE: 0, CHECKING_UPDATE: 1, UP_TO_DATE: 2, DOWNLOADING: 3 } as const;

export type Status = (typeof STATUS)[keyof typeof STATUS];

/**
 * Any result other than "confirm" counts as a no.
 */
async function isConfirmed(question: Parameters<typeof Dialog.confirm>[0]) {
  return (await Dialog.confirm(question)) === 'confirm';
}

/** Looks for a newer version when the person asks for one, and fetches it if they wish. */
export class UpdateChecker {
  status: Status = STATUS.NONE;
  /** In per cent. Within one download it only rises. */
  downloadProgress = 0;

  constructor() {
    // The type argument names `setStatus` because it is private, and TypeScript would otherwise
    // reject its key here.
    makeObservable<this, 'setStatus'>(this, {
      status: observable,
      downloadProgress: observable,
      updateDownloadStatus: action,
      setStatus: action,
    });
  }

  get isBusy() {
    return this.status === STATUS.CHECKING_UPDATE || this.status === STATUS.DOWNLOADING;
  }

  async checkForUpdate(onError?: (error: unknown) => void) {
    // A call during a running check or download is dropped without a word to `onError`.
    if (this.isBusy) return;
    this.setStatus(STATUS.CHECKING_UPDATE);
    try {
      const check = await checkAppVersion();
      // The order matters, as `||` stops at the first true: while an installer is on offer, script
      // packages are not looked at.
      if ((await this.checkInstaller(check)) || (await this.checkPendingPackage()) || (await this.checkNewPackage())) return;
      // Comes after the script packages, so those are offered even if the server kept silent about
      // the version. Without this line such silence would pass for being up to date.
      if (!check.isAnswered) throw new Error('The server has not told the latest version');
      this.setStatus(STATUS.UP_TO_DATE);
    } catch (error) {
      console.error('Failed to check for an update', error);
      // Ends the busy state, without which each later check would be dropped.
      this.setStatus(STATUS.NONE);
      onError?.(error);
    }
  }

  /**
   * An arrow function, so it keeps `this` when handed over as a callback. A total of 0 is skipped,
   * as it allows no division. 50 of 200 bytes give 25, and a late report of 40 leaves it there.
   */
  updateDownloadStatus = ({ totalBytes, receivedBytes }: { totalBytes: number; receivedBytes: number }) => {
    if (totalBytes > 0) this.downloadProgress = Math.max(this.downloadProgress, (receivedBytes / totalBytes) * 100);
  };

  /**
   * True means that there was something to offer, whatever the person chose. An installer that was
   * downloaded earlier leads straight to the question about installing.
   */
  private async checkInstaller({ latestVersion, needsUpdate }: VersionCheck) {
    if (!latestVersion || !needsUpdate) return false;
    if (phone.platformName === 'ios') await this.offerAppStore(latestVersion);
    else if (await phone.installer.isApkDownloaded(latestVersion.version)) await this.offerInstallation();
    else await this.offerInstaller(latestVersion);
    return true;
  }

  private async offerAppStore({ url }: AppVersionInfo) {
    this.setStatus(STATUS.NONE);
    const question = { title: '检测到版本更新', message: '前往App Store下载最新版本', confirmText: '跳转' };
    if (await isConfirmed(question)) await phone.links.open(url);
  }

  private async offerInstaller(latest: AppVersionInfo) {
    // Leaves the busy state before the question, since nothing is being checked while the person
    // thinks.
    this.setStatus(STATUS.NONE);
    if (!(await isConfirmed({ title: '检测到版本更新', message: '是否现在下载？', confirmText: '下载' }))) return;
    this.setStatus(STATUS.DOWNLOADING);
    await downloadInstaller(latest, this.updateDownloadStatus);
    // Looks at the result once more, because a finished download need not be the expected version.
    if (!(await phone.installer.isApkDownloaded(latest.version))) {
      throw new Error(`The download is no installer of ${latest.version}`);
    }
    await this.offerInstallation();
  }

  private async offerInstallation() {
    this.setStatus(STATUS.NONE);
    const question = { title: '已下载安装包', message: '是否现在安装?', cancelText: '稍后', confirmText: '安装' };
    if (!(await isConfirmed(question))) return;
    // Caught here, so a failed installation does not reach `onError`.
    await phone.installer.install().catch((error: unknown) => console.error('Failed to install', error));
  }

  /**
   * Used twice: to find a package left from earlier, and at the end of `fetchPackage` to offer the
   * restart. Postponing it still returns true.
   */
  private async checkPendingPackage() {
    if (!(await phone.scriptUpdates.isPending())) return false;
    this.setStatus(STATUS.NONE);
    const texts = { title: '已完成更新包下载', message: '重新启动App以完成更新' };
    if (await isConfirmed({ ...texts, cancelText: '稍后重启', confirmText: '立即重启' })) phone.scriptUpdates.restart();
    return true;
  }

  private async checkNewPackage() {
    const found = await phone.scriptUpdates.find();
    if (!found) return false;
    this.setStatus(STATUS.NONE);
    const message = `更新包大小：${formatBytes(found.size)}，是否现在下载?`;
    if (await isConfirmed({ title: '检测到更新包', message, confirmText: '下载' })) await this.fetchPackage();
    return true;
  }

  private async fetchPackage() {
    this.setStatus(STATUS.DOWNLOADING);
    await phone.scriptUpdates.download(this.updateDownloadStatus);
    await phone.scriptUpdates.installForRestart();
    await phone.scriptUpdates.markAsWorking();
    // Both asks for the restart and proves the work: false means that no package is pending
    // despite the download.
    if (!(await this.checkPendingPackage())) throw new Error('The package was fetched, but does not wait for the restart');
  }

  /**
   * Resets the progress with each change. As `updateDownloadStatus` never lowers it, a second
   * download would otherwise start at the 100 of the first.
   */
  private setStatus(status: Status) {
    this.status = status;
    this.downloadProgress = 0;
  }
}
