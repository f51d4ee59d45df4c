import { phone } from '../../platform/phone';
import { assert } from '../async';

export function validKey(key: string) {
  if (!key) throw new Error(`Invalid key '${key}', key cannot be empty'`);
  if (key.includes('#')) throw new Error(`Invalid key '${key}', key cannot contain char '#'`);
  return true;
}

/** Typed values in the phone's key-value storage, under keys that begin with this store's own prefix. */
export class KVStore {
  private destroyed = false;

  static createAppStore = () => new KVStore('_KV#App#');
  static createUserStore = (uid: string) => new KVStore(`_KV#User.${uid}#`);

  constructor(private readonly prefix: string) {}

  async keys() {
    this.checkLive();
    return (await this.storageKeys()).map((key) => key.slice(this.prefix.length));
  }

  /** `null` counts as missing, too. */
  async getItem<Value>(key: string, defaultValue: Value): Promise<Value>;
  async getItem<Value>(key: string): Promise<Value | undefined>;
  async getItem(key: string, defaultValue?: unknown) {
    this.check(key);
    return this.read(key, await phone.keyValueStorage.get(this.prefix + key)) ?? defaultValue;
  }

  async multiGet(keys: readonly string[]): Promise<[key: string, value: unknown][]> {
    this.check(...keys);
    if (!keys.length) return [];
    const pairs = await phone.keyValueStorage.multiGet(keys.map((key) => this.prefix + key));
    return pairs.map(([fullKey, text]) => {
      const key = fullKey.slice(this.prefix.length);
      return [key, this.read(key, text) ?? null];
    });
  }

  async setItem(key: string, value: unknown) {
    this.check(key);
    const text = serialize(value);
    // An answer that comes after the sign-out must not bring the account's data back to the phone.
    if (!this.destroyed) await phone.keyValueStorage.set(this.prefix + key, text);
  }

  async removeItem(key: string) {
    this.check(key);
    await phone.keyValueStorage.remove(this.prefix + key);
  }

  async clear() {
    this.checkLive();
    await this.removeAll();
  }

  async destroy() {
    if (this.destroyed) return;
    this.destroyed = true;
    await this.removeAll();
  }

  /** A damaged value counts as missing, so that it costs nothing beside itself. */
  private read(key: string, text: string | null) {
    try {
      return deserialize(text);
    } catch (error) {
      console.warn(`The stored value of '${key}' is damaged`, error);
      return undefined;
    }
  }

  private async storageKeys() {
    const keys = await phone.keyValueStorage.allKeys();
    return keys.filter((key) => key.startsWith(this.prefix) && !key.endsWith('#'));
  }

  private async removeAll() {
    const keys = await this.storageKeys();
    if (keys.length) await phone.keyValueStorage.multiRemove(keys);
  }

  private check(...keys: string[]) {
    this.checkLive();
    keys.forEach((key) => assert(() => validKey(key)));
  }

  private checkLive() {
    assert(!this.destroyed, 'The store has been destroyed');
  }
}

function serialize(value: unknown) {
  if (typeof value === 'number') return `n:${value}`;
  if (typeof value === 'string') return `s:${value}`;
  if (typeof value === 'object') return `o:${JSON.stringify(value)}`;
  throw new Error(`Unsupported preference type: '${typeof value}'`);
}

function deserialize(text: string | null): unknown {
  if (text === null) return undefined;
  const content = text.slice(2);
  if (text.startsWith('n:')) return parseFloat(content);
  if (text.startsWith('s:')) return content;
  if (text.startsWith('o:')) return JSON.parse(content);
  assert(false, `Cannot deserialize string '${text}'`);
  return undefined;
}
