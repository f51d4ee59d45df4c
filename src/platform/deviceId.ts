import type { Ids } from './ids';
import type { KeyValueStorage } from './keyValueStorage';

const STORAGE_KEY = 'udid';

export interface DeviceId {
  /** Names this installation to the server. */
  getUDID(): Promise<string>;
}

/** Each installation makes an id of its own and keeps it. */
export function keptDeviceId(storage: Pick<KeyValueStorage, 'get' | 'set'>, ids: Ids): DeviceId {
  let known: Promise<string> | undefined;

  async function readOrMake() {
    const kept = await storage.get(STORAGE_KEY);
    if (kept) return kept;
    const made = ids.timeBased();
    await storage.set(STORAGE_KEY, made);
    return made;
  }
  return {
    getUDID: () =>
      (known ??= readOrMake().catch((error: unknown) => {
        known = undefined;
        throw error;
      })),
  };
}
