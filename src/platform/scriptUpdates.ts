/** Newer versions of the app's script, which need no new installer. */
export interface ScriptUpdates {
  /** A newer package than the running one and the pending one, with its size in bytes. */
  find(): Promise<{ size: number } | null>;
  /** Fetches the package that was found. */
  download(onProgress: (progress: { totalBytes: number; receivedBytes: number }) => void): Promise<void>;
  /** Lets the next start run the package that was fetched. */
  installForRestart(): Promise<void>;
  /** The running package is good: the phone need not go back to the one before. */
  markAsWorking(): Promise<void>;
  /** Whether a package waits for the restart. */
  isPending(): Promise<boolean>;
  restart(): void;
  /** The name of the running package; none for the script that came with the installer. */
  runningLabel(): Promise<string | null>;
}

export const noScriptUpdates: ScriptUpdates = {
  find: async () => null,
  download: async () => {},
  installForRestart: async () => {},
  markAsWorking: async () => {},
  isPending: async () => false,
  restart() {},
  runningLabel: async () => null,
};
