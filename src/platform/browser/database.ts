import { openDB, type DBSchema } from 'idb';

interface PhoneDatabase extends DBSchema {
  values: { key: string; value: string };
  /** A file's bytes by path; a directory holds null. */
  files: { key: string; value: Blob | null };
  secrets: { key: string; value: SealedSecret };
  keys: { key: string; value: CryptoKey };
}

export interface SealedSecret {
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

export const database = openDB<PhoneDatabase>('phone', 1, {
  upgrade(db) {
    db.createObjectStore('values');
    db.createObjectStore('files');
    db.createObjectStore('secrets');
    db.createObjectStore('keys');
  },
  /** A newer version of the app, in another tab, waits for this one to let go. */
  blocking: (_, __, event) => (event.target as IDBDatabase).close(),
});
