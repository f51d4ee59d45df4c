/** Android's numbers for how a download stands. Any other means that it waits. */
export const DownloadStatus = { RUNNING: 2, FINISHED: 8, FAILED: 16 } as const;

export interface DownloadState {
  status: number;
  totalBytes: number;
  receivedBytes: number;
}

/** Fetches newer installers of this app and hands them to the system, which checks whose they are. */
export interface Installer {
  /** Of this version. */
  download(url: string, version: string): Promise<number>;
  /** Null once the download is gone: the person can remove it, too. */
  getDownloadStatus(id: number): Promise<DownloadState | null>;
  /** Whether a whole installer of that version is on the phone. */
  isApkDownloaded(version: string): Promise<boolean>;
  install(): Promise<void>;
}

const missing = async (): Promise<never> => {
  throw new Error('This build cannot install updates');
};

export const noInstaller: Installer = {
  download: missing,
  getDownloadStatus: missing,
  isApkDownloaded: async () => false,
  install: missing,
};
