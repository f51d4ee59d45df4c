import { assert } from '../async';
import { KVStore } from './KVStore';

export const AppPreferenceKeys = { APP_STATE: 'appState', _CLIENT: '_client' } as const;

export const UserPreferenceKeys = {
  SESSION: 'session',
  USER_PROFILE: 'userProfile',
  USER_HEALTH_INFO: 'userHealthInfo',
  _CLIENT: '_client',
} as const;

const CLIENT_KEY = '_client';

/** A fixed set of values, held in memory so that they can be read at once. */
export class Preferences {
  private readonly values: Map<string, unknown>;
  private destroyed = false;

  static async create(name: string, allowedKeys: readonly string[], { clear = false } = {}) {
    const store = new KVStore(`_P#${name}#`);
    if (clear) await store.clear();
    return new Preferences(store, allowedKeys, clear ? [] : await store.multiGet(allowedKeys));
  }

  static createAppPreferences = (options?: { clear?: boolean }) =>
    Preferences.create('_App', Object.values(AppPreferenceKeys), options);

  static createUserPreferences = (uid: string, options?: { clear?: boolean }) =>
    Preferences.create(`_User.${uid}`, Object.values(UserPreferenceKeys), options);

  constructor(
    private readonly store: KVStore,
    private readonly allowedKeys: readonly string[],
    initialValues: Iterable<readonly [key: string, value: unknown]>,
  ) {
    this.values = new Map(
      [...initialValues].filter(([key]) => {
        if (allowedKeys.includes(key)) return true;
        console.warn(`Key '${key}' not allowd in preferences, ignored`);
        return false;
      }),
    );
  }

  keys() {
    this.check();
    return [...this.values.keys()];
  }

  getItem<Value>(key: string, defaultValue: Value): Value;
  getItem<Value>(key: string): Value | undefined;
  getItem(key: string, defaultValue?: unknown) {
    this.check(key);
    return this.values.get(key) ?? defaultValue;
  }

  async setItem(key: string, value: unknown) {
    this.check(key);
    this.values.set(key, value);
    await this.store.setItem(key, value);
  }

  async removeItem(key: string) {
    this.check(key);
    this.values.delete(key);
    await this.store.removeItem(key);
  }

  async destroy() {
    if (this.destroyed) return;
    this.destroyed = true;
    this.values.clear();
    await this.store.destroy();
  }

  get clientPreferences() {
    return new ClientPreferences(this);
  }

  private check(key?: string) {
    assert(!this.destroyed, 'The preferences have been destroyed');
    assert(key === undefined || this.allowedKeys.includes(key), `Key '${key} not allowed'`);
  }
}

/** Free-form settings that share one record of the preferences. */
export class ClientPreferences {
  constructor(private readonly preferences: Preferences) {}

  get<Value>(name: string, defaultValue: Value): Value;
  get<Value>(name: string): Value | null;
  get(name: string, defaultValue: unknown = null) {
    return this.record()[name] ?? defaultValue;
  }

  async save(name: string, value: unknown) {
    await this.preferences.setItem(CLIENT_KEY, { ...this.record(), [name]: value });
  }

  private record() {
    return this.preferences.getItem<Record<string, unknown>>(CLIENT_KEY, {});
  }
}
