export interface Transfer {
  url: string;
  headers?: Record<string, string>;
  path: string;
}

export interface FileEntry {
  name: string;
  /** In bytes. */
  size: number;
  /** Of its last change, in milliseconds by the phone's own clock. */
  time: number;
  isFile: boolean;
}

/** The phone's files. Paths are absolute, without a scheme; an image shows one as "file://" + path. */
export interface Files {
  readonly documentDirectory: string;
  readonly cacheDirectory: string;
  exists(path: string): Promise<boolean>;
  /** Makes the directory and any missing parent. */
  makeDirectory(path: string): Promise<void>;
  /** The names in a directory. */
  list(directory: string): Promise<string[]>;
  /** The same, with all that the phone knows of each. Rejects when there is no such directory. */
  entries(directory: string): Promise<FileEntry[]>;
  write(path: string, data: string, encoding: 'utf-8' | 'base64'): Promise<void>;
  readBlob(path: string): Promise<Blob>;
  writeBlob(path: string, blob: Blob): Promise<void>;
  /** `from` can also be the "content://" address that another app gave for a file. */
  copy(from: string, to: string): Promise<void>;
  move(from: string, to: string): Promise<void>;
  /** A directory goes with all that lies in it. */
  delete(path: string): Promise<void>;
  /** What the phone itself keeps of the pages and pictures from the web that it has shown, with their addresses. */
  clearWebCache(): Promise<void>;
  /** In bytes. */
  sizeOf(path: string): Promise<number>;
  /**
   * Writes the body of any completed answer to `path`, whatever it is: the caller decides. `type` is its `Content-Type`.
   * Rejects when the answer is cut, or stands still for a minute.
   */
  download(transfer: Transfer): Promise<{ status: number; type?: string }>;
  /** PUTs the file's bytes. */
  upload(transfer: Transfer): Promise<{ status: number }>;
}
