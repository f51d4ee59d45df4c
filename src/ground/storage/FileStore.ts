import { phone } from '../../platform/phone';

/** Addresses of the phone's own files. */
export const OWN_FILE = /^(file|content):\/\//;

/** No file of anybody's: the sign-in page of a hotel's network comes in the place of every file. */
const NO_PAGE = /^(?!text\/html)/;

/** Some storages do not know what their files are. */
const PICTURE_TYPE = /^(image\/|\w+\/octet-stream)/;

/** One directory of files, for the app or for an account. */
export class FileStore {
  private destroyed = false;

  static createAppStore = () => FileStore.create('_app');
  static createUserStore = (uid: string) => FileStore.create(`_user_${uid}`);

  private static async create(subDirectory: string) {
    const store = new FileStore(`${phone.files.documentDirectory}/_store/${subDirectory}`);
    await store.ensureDir();
    return store;
  }

  constructor(private readonly directory: string) {}

  fullPath(fileName: string) {
    if (!/^[\w.-]+$/.test(fileName) || /^\.+$/.test(fileName)) throw new Error(`Invalid file name: ${fileName}`);
    return `${this.directory}/${fileName}`;
  }

  async createFile(fileName: string, data = '', encoding: 'utf-8' | 'base64' = 'utf-8') {
    await phone.files.write(this.fullPath(fileName), data, encoding);
  }

  async ensureDir() {
    if (!(await phone.files.exists(this.directory))) await phone.files.makeDirectory(this.directory);
  }

  ls() {
    return phone.files.list(this.directory);
  }

  async exists(fileName: string) {
    return phone.files.exists(this.fullPath(fileName));
  }

  async unlink(fileName: string) {
    await phone.files.delete(this.fullPath(fileName));
  }

  /** Fetches a file, or copies one of the phone when the address is a "file://" one. */
  async download(fileName: string, url: string, headers: Record<string, string> = {}, type = NO_PAGE) {
    const path = this.fullPath(fileName);
    // A file under its own name is complete: nothing half loaded, and no error page, is taken for it.
    const unfinished = `${path}.${phone.ids.timeBased()}`;
    try {
      if (OWN_FILE.test(url)) await phone.files.copy(url.replace(/^file:\/\//, ''), unfinished);
      else await this.fetch(url, headers, unfinished, type);
      // What arrives after the sign-out must not stay on the phone.
      if (this.destroyed) throw new Error('The store has been destroyed');
      await phone.files.move(unfinished, path);
    } catch (error) {
      await phone.files.delete(unfinished);
      throw error;
    }
  }

  /** Refuses what else can come from a picture's address: a web page, or nothing. */
  downloadPicture(fileName: string, url: string) {
    return this.download(fileName, url, {}, PICTURE_TYPE);
  }

  async destroy() {
    this.destroyed = true;
    await phone.files.delete(this.directory);
  }

  private async fetch(url: string, headers: Record<string, string>, path: string, expected: RegExp) {
    const { status, type = '' } = await phone.files.download({ url, headers, path });
    if (status >= 400) throw new Error(`Download of ${url} failed with status ${status}`);
    if (!expected.test(type)) throw new Error(`Download of ${url} brought '${type}'`);
  }
}
