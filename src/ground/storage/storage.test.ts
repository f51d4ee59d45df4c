import { beforeEach, describe, expect, test, vi } from 'vitest';

import { AccountStorage, FileStore, KVStore, NotificationCounter, Preferences } from '.';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';

let memory: ReturnType<typeof createMemoryPhone>;

beforeEach(() => {
  memory = createMemoryPhone();
  installPhone(memory.phone);
});

describe('KVStore', () => {
  test('values keep their type in the stored text', async () => {
    const store = KVStore.createUserStore('1');
    for (const [value, text] of [
      [3, 'n:3'],
      ['3', 's:3'],
      [{ on: true }, 'o:{"on":true}'],
    ] as const) {
      await store.setItem('key', value);
      expect(memory.values.get('_KV#User.1#key')).toBe(text);
      expect(await store.getItem('key')).toEqual(value);
    }
    await store.setItem('key', null);
    expect(await store.getItem('key', 'default')).toBe('default');
    await expect(store.setItem('key', true)).rejects.toThrow("Unsupported preference type: 'boolean'");
  });

  test('one account is cleared without touching another whose uid begins alike', async () => {
    const [one, twelve] = ['1', '12'].map(KVStore.createUserStore) as [KVStore, KVStore];
    await one.setItem('a', 1);
    await twelve.setItem('a', 12);
    await one.clear();
    expect(await one.keys()).toEqual([]);
    expect(await twelve.multiGet(['b', 'a'])).toEqual([
      ['b', null],
      ['a', 12],
    ]);
    await expect(one.setItem('a#b', 1)).rejects.toThrow("cannot contain char '#'");
  });

  test('in a release build a write after the sign-out does nothing', async () => {
    vi.stubGlobal('__DEV__', false);
    const store = KVStore.createUserStore('1');
    await store.destroy();
    await store.setItem('late', 1);
    expect(memory.values.size).toBe(0);
    vi.unstubAllGlobals();
  });
});

test('the databases of an account go with it, also those that nobody has opened since the start', async () => {
  const { databases } = memory.phone;
  const storage = await AccountStorage.open('1');
  await (await storage.openDatabase('history')).run('CREATE TABLE messages (id INTEGER)');
  const later = await AccountStorage.open('1');
  await later.destroy();
  expect(await (await databases.open('history')).run('SELECT name FROM sqlite_master')).toEqual([]);
  await expect(later.openDatabase('history')).rejects.toThrow();
});

describe('Preferences', () => {
  test('a value can be read at once, and is there after a restart', async () => {
    const preferences = await Preferences.createAppPreferences();
    const saving = preferences.setItem('appState', { uid: '1' });
    expect(preferences.getItem('appState')).toEqual({ uid: '1' });
    await saving;
    expect((await Preferences.createAppPreferences()).getItem('appState')).toEqual({ uid: '1' });
    await expect(preferences.setItem('other', 1)).rejects.toThrow("Key 'other not allowed'");
  });

  test('client settings share a record and leave each other alone', async () => {
    const { clientPreferences } = await Preferences.createAppPreferences();
    await clientPreferences.save('theme', { bigText: true });
    await clientPreferences.save('agreed_ts', 7);
    expect(clientPreferences.get('theme')).toEqual({ bigText: true });
    expect(clientPreferences.get('missing', 'default')).toBe('default');
  });
});

describe('FileStore', () => {
  test.each(['a/b', '../secret', '..', ''])('refuses the name "%s"', async (name) => {
    const store = await FileStore.createAppStore();
    expect(() => store.fullPath(name)).toThrow(`Invalid file name: ${name}`);
  });

  test('a failed download leaves the file that was there', async () => {
    const store = await FileStore.createAppStore();
    await store.createFile('picture', 'old');
    memory.phone.files.download = async ({ path }) => {
      await memory.phone.files.write(path, 'error page', 'utf-8');
      return { status: 404 };
    };
    await expect(store.download('picture', 'http://x/picture')).rejects.toThrow('404');
    expect(await store.ls()).toEqual(['picture']);
  });

  test('a download that ends after the sign-out leaves no file', async () => {
    const store = await FileStore.createUserStore('1');
    let arrive = () => {};
    memory.phone.files.download = async ({ path }) => {
      await new Promise<void>((resolve) => (arrive = resolve));
      await memory.phone.files.write(path, 'face', 'utf-8');
      return { status: 200 };
    };
    const late = store.download('picture', 'http://x/picture');
    await store.destroy();
    arrive();
    await expect(late).rejects.toThrow('destroyed');
    expect(await store.ls()).toEqual([]);
  });

  test('a file of the phone is copied', async () => {
    const store = await FileStore.createAppStore();
    await store.createFile('from', 'content');
    await store.download('to', `file://${store.fullPath('from')}`);
    expect(await store.ls()).toEqual(['from', 'to']);
  });
});

test('the notification counter adds up what is registered, once for each time', () => {
  const counter = new NotificationCounter();
  const seen: number[] = [];
  counter.autorun((value) => seen.push(value));
  const two = () => 2;
  const unregister = counter.register(two);
  counter.register(two);
  unregister();
  unregister();
  expect(seen).toEqual([0, 2, 4, 2]);
});
