/** Strings by key, kept across restarts. */
export interface KeyValueStorage {
  get(key: string): Promise<string | null>;
  /** One pair a key, in the order of the keys. */
  multiGet(keys: string[]): Promise<[key: string, value: string | null][]>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  multiRemove(keys: string[]): Promise<void>;
  allKeys(): Promise<string[]>;
}
