import type { SqlDatabase } from '../../platform/databases';
import { phone } from '../../platform/phone';
import { FileStore } from './FileStore';
import { KVStore } from './KVStore';
import { Preferences } from './Preferences';

const tokenName = (uid: string) => `session.${uid}`;

/** Begins the keys that tell which databases the account has. */
const DATABASE = 'database.';

/** Everything that the phone keeps of one account. */
export class AccountStorage {
  private readonly caches = new Map<string, FileStore>();
  private readonly databases = new Map<string, Promise<SqlDatabase>>();
  private isDestroyed = false;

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

  /** The same for everybody who asks for that name. Nobody needs to close it. */
  openDatabase(name: string) {
    const database = this.databases.get(name) ?? this.openNew(name);
    this.databases.set(name, database);
    database.catch(() => this.databases.delete(name));
    return database;
  }

  static readToken(uid: string) {
    return phone.secrets.read(tokenName(uid));
  }

  keepToken(token: string) {
    return phone.secrets.keep(tokenName(this.uid), token);
  }

  async destroy() {
    this.isDestroyed = true;
    // The preferences come last: by them the next start finds what is left when the app is closed meanwhile.
    const deletions = [
      () => phone.secrets.forget(tokenName(this.uid)),
      () => this.fileStore.destroy(),
      () => this.destroyCaches(),
      () => this.destroyPapers(),
      () => phone.files.clearWebCache(), // of all accounts, but the others' fills again
      () => this.destroyDatabases(),
      () => this.kvStore.destroy(),
      () => this.preferences.destroy(),
    ];
    // One that fails must not keep the rest of the person's data on the phone.
    for (const remove of deletions) {
      await remove().catch((error: unknown) => console.error(`Failed to delete data of uid: ${this.uid}`, error));
    }
  }

  private async openNew(name: string) {
    await this.kvStore.setItem(DATABASE + name, 1); // so that it goes also when nobody has opened it since the start
    if (this.isDestroyed) throw new Error('The account has left');
    return phone.databases.open(name);
  }

  private async destroyDatabases() {
    for (const key of (await this.kvStore.keys()).filter((key) => key.startsWith(DATABASE))) {
      const name = key.slice(DATABASE.length);
      await (await this.databases.get(name)?.catch(() => undefined))?.close();
      await phone.databases.delete(name);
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
