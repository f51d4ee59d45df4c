import { expect, test, vi } from 'vitest';

import { KVStore } from '../../../ground/storage';
import { phone } from '../../../platform/phone';
import { Inbox } from './Inbox';

test('what waited before outlasts a storage that cannot be read for a while', async () => {
  const kvStore = KVStore.createUserStore('1');
  const kept = () => kvStore.getItem('C4.received');
  const [one, two] = [{ _id: '1' }, { _id: '2' }];
  await kvStore.setItem('C4.received', { heartRates: [one] });

  vi.spyOn(phone.keyValueStorage, 'get').mockRejectedValueOnce(new Error('The storage is busy'));
  const inbox = new Inbox(kvStore, 'C4.received');
  await inbox.handle('heartRates', async (taken) => taken);
  inbox.put('heartRates', two);
  await vi.waitFor(async () => expect(await kept()).toEqual({ heartRates: [one, two] }));
});
