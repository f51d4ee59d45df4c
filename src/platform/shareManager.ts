export interface SharedFile {
  /** A "file://" address; iOS writes it percent-encoded. */
  url: string;
  /** Such as "pdf". */
  type: string;
}

/** Files that other apps hand to this one. */
export interface ShareManager {
  /** Returns what ends it. */
  onShareReceived(listener: (file: SharedFile) => void): () => void;
  /** Asks for the file that started the app, which then comes as the others do. */
  checkIntent(): void;
}

export const noShareManager: ShareManager = { onShareReceived: () => () => {}, checkIntent() {} };
