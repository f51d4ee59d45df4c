import type { Secrets } from '../secrets';
import { database, type SealedSecret } from './database';

const KEY_NAME = 'secrets';

const existingKey = async () => (await database).get('keys', KEY_NAME);

/** A key that scripts can use but not read out. */
async function sealingKey() {
  const db = await database;
  const existing = await existingKey();
  if (existing) return existing;
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const transaction = db.transaction('keys', 'readwrite');
  // Another tab may have made one meanwhile; what it sealed must stay readable.
  const winner = (await transaction.store.get(KEY_NAME)) ?? created;
  await transaction.store.put(winner, KEY_NAME);
  await transaction.done;
  return winner;
}

async function seal(secret: string): Promise<SealedSecret> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await sealingKey(), new TextEncoder().encode(secret));
  return { iv, sealed };
}

async function unseal({ iv, sealed }: SealedSecret, key: CryptoKey) {
  return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, sealed));
}

const sealedSecrets: Secrets = {
  async keep(name, secret) {
    const sealed = await seal(secret);
    await (await database).put('secrets', sealed, name);
  },
  async read(name) {
    const [sealed, key] = await Promise.all([(await database).get('secrets', name), existingKey()]);
    return sealed && key ? unseal(sealed, key) : null;
  },
  async forget(name) {
    await (await database).delete('secrets', name);
  },
};

/** For pages without such a key (plain http from another machine): secrets last until the page closes. */
function secretsOfThisPage(): Secrets {
  const secrets = new Map<string, string>();
  return {
    keep: async (name, secret) => void secrets.set(name, secret),
    read: async (name) => secrets.get(name) ?? null,
    forget: async (name) => void secrets.delete(name),
  };
}

export const secrets = globalThis.crypto?.subtle ? sealedSecrets : secretsOfThisPage();
