import { phone } from '../../platform/phone';
import { FileStore } from './FileStore';
import { KVStore } from './KVStore';
import { Preferences } from './Preferences';

const tokenName = (uid: string) => `session.${uid}`;

/** Everything that the phone keeps of one account. */
export class AccountStorage {
  private readonly caches = new Map<string, FileStore>();

  private constructor(
    private readonly uid: string,
    readonly kvStore: KVStore,
    readonly preferences: Preferences,
    readonly fileStore: FileStore,
  ) {}

  static async open(uid: string) {
    const [preferences, fileStore] = await Promise.all([Preferences.createUserPreferences(uid), FileStore.createUserStore(uid)]);
    return new AccountStorage(uid, KVStore.createUserStore(uid), preferences, fileStore);
  }

  /** The accounts of which the phone keeps anything. */
  static async uids() {
    const keys = await phone.keyValueStorage.allKeys();
    return [...new Set(keys.flatMap((key) => /^_(?:KV#|P#_)User\.([^#]+)#/.exec(key)?.[1] ?? []))];
  }

  /** For files that can be fetched again. The phone may clear it at any time, with its directory. */
  cache(name: string) {
    const cache = this.caches.get(name) ?? new FileStore(`${this.cacheDirectory}/${name}`);
    this.caches.set(name, cache);
    return cache;
  }

  static readToken(uid: string) {
    return phone.secrets.read(tokenName(uid));
  }

  keepToken(token: string) {
    return phone.secrets.keep(tokenName(this.uid), token);
  }

  async destroy() {
    // The preferences come last: by them the next start finds what is left when the app is closed meanwhile.
    const deletions = [
      () => phone.secrets.forget(tokenName(this.uid)),
      () => this.fileStore.destroy(),
      () => this.destroyCaches(),
      () => this.destroyPapers(),
      () => this.kvStore.destroy(),
      () => this.preferences.destroy(),
    ];
    // One that fails must not keep the rest of the person's data on the phone.
    for (const remove of deletions) {
      await remove().catch((error: unknown) => console.error(`Failed to delete data of uid: ${this.uid}`, error));
    }
  }

  private async destroyCaches() {
    for (const cache of this.caches.values()) await cache.destroy();
    await phone.files.delete(this.cacheDirectory); // also what an earlier run of the app has left
  }

  /** Documents and their files, which the phone keeps under names of their own to show them without a line. */
  private async destroyPapers() {
    const isPaper = (name: string) => name.startsWith(`uid.${this.uid}:storage.`);
    const { cacheDirectory } = phone.files;
    for (const key of (await phone.keyValueStorage.allKeys()).filter(isPaper)) await phone.keyValueStorage.remove(key);
    for (const name of (await phone.files.list(cacheDirectory)).filter(isPaper)) {
      await phone.files.delete(`${cacheDirectory}/${name}`);
    }
  }

  private get cacheDirectory() {
    return `${phone.files.cacheDirectory}/_user_${this.uid}`;
  }
}
