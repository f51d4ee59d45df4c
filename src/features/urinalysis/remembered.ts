import type { KVStore } from '../../ground/storage';

/** What the phone remembers of the account. A storage that does not work costs the memory, and nothing else. */
export async function recall(kvStore: KVStore, key: string) {
  try {
    return await kvStore.getItem(key);
  } catch (error) {
    console.warn(`Cannot read ${key}`, error);
    return undefined;
  }
}

export async function remember(kvStore: KVStore, key: string, value: unknown) {
  try {
    await kvStore.setItem(key, value);
  } catch (error) {
    console.warn(`Cannot keep ${key}`, error);
  }
}
