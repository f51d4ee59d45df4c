/*
 * Stores strings by key in the `values` store of the browser's database, with `null` for a key
 * that is not there. Operations on several keys share one transaction.
 */
import type { KeyValueStorage } from '../keyValueStorage';
import { database } from './database';

export const keyValueStorage: KeyValueStorage = {
  get: async (key) => (await (await database).get('values', key)) ?? null,

  async multiGet(keys) {
    const { store } = (await database).transaction('values');
    return Promise.all(keys.map(async (key): Promise<[string, string | null]> => [key, (await store.get(key)) ?? null]));
  },

  async set(key, value) {
    await (await database).put('values', value, key);
  },

  remove: (key) => keyValueStorage.multiRemove([key]),

  async multiRemove(keys) {
    const transaction = (await database).transaction('values', 'readwrite');
    // Waiting for `done` as well means that the removal is committed when this resolves.
    await Promise.all([...keys.map((key) => transaction.store.delete(key)), transaction.done]);
  },

  allKeys: async () => (await database).getAllKeys('values'),
};
