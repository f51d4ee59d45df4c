import { md5 } from '../../../ground/md5';
import { phone } from '../../../platform/phone';

/**
 * Files under names made of a key. Its folder is all that it knows of them, so everybody who names it shares them. Once the
 * folder has left with its account, no late file can be written.
 */
export class FileCache {
  private readonly folder: string;
  private readonly creation: Promise<void>;

  constructor(folderName: string) {
    this.folder = `${phone.files.cacheDirectory}/${folderName}`;
    this.creation = this._makeSureDir();
    this.creation.catch((error: Error) => console.warn(`Failed to create file path error: ${error.message}`));
  }

  /** A new folder takes a moment, and until then every other operation fails. */
  waitForReady() {
    return this.creation;
  }

  /** The path of a file that is here, else null. */
  async getFile(key: string, ext?: string) {
    const fileName = this._makeFileName(key, ext);
    const files = await this._listOrderByDate();
    return files.some(({ name }) => name === fileName) ? `${this.folder}/${fileName}` : null;
  }

  async setFileFromBlob(key: string, blob: Blob, ext?: string) {
    const path = `${this.folder}/${this._makeFileName(key, ext)}`;
    await phone.files.writeBlob(path, blob);
    return path;
  }

  async setFileFromPath(key: string, source: string, ext?: string) {
    const path = `${this.folder}/${this._makeFileName(key, ext)}`;
    await phone.files.copy(source, path);
    return path;
  }

  /** Deletes the oldest files until the rest is no larger than so many bytes. */
  async cleanWithTotalSize(largest: number) {
    try {
      for (const { name } of await this._listOrderByDate(false)) {
        if ((await this.getTotalSize()) <= largest) return;
        await this._deleteFile(name);
      }
    } catch (error) {
      console.warn((error as Error).message);
    }
  }

  /** Deletes what was last changed before then. */
  async cleanWithDate(cutoff: Date) {
    for (const { name, time } of await this._listOrderByDate(false)) {
      if (time >= cutoff.getTime()) return;
      await this._deleteFile(name);
    }
  }

  /** Keeps the newest. */
  async cleanWithFileCount(most: number) {
    for (const { name } of (await this._listOrderByDate()).slice(most).reverse()) await this._deleteFile(name);
  }

  async getTotalSize(folder = this.folder) {
    const entries = await phone.files.entries(folder);
    return entries.reduce((total, { size }) => total + size, 0);
  }

  _makeFileName(key: string, ext?: string) {
    const digest = md5(key);
    return ext ? `${digest}.${ext}` : digest;
  }

  async _makeSureDir() {
    if (!(await phone.files.exists(this.folder))) await phone.files.makeDirectory(this.folder);
  }

  _deleteFile(name: string) {
    return phone.files.delete(`${this.folder}/${name}`);
  }

  async _listOrderByDate(newestFirst = true) {
    const entries = await phone.files.entries(this.folder);
    const files = entries.filter(({ isFile }) => isFile);
    return files.sort((one, other) => (newestFirst ? other.time - one.time : one.time - other.time));
  }
}
