import { expect, test, vi } from 'vitest';

import { KVStore } from '../../../ground/storage';
import { phone } from '../../../platform/phone';
import { Outbox } from './Outbox';

vi.mock(import('../../../ground/async'), async (original) => ({ ...(await original()), sleep: async () => {} }));

const [one, two] = [{ _id: '1' }, { _id: '2' }];

function outboxOf(fails: (id: string) => boolean) {
  const uploaded: string[] = [];
  const outbox = new Outbox(KVStore.createUserStore('1'), 'C4.heartRates', async ({ _id }) => {
    if (fails(_id)) throw new Error('The server is down');
    uploaded.push(_id);
  });
  return { outbox, uploaded };
}

test('what fails waits on the phone with its id, also for the next start, and leaves when it has arrived', async () => {
  const before = outboxOf(() => true);
  expect(await before.outbox.send([one])).toEqual([]);
  const { outbox, uploaded } = outboxOf(() => false);
  await outbox.send([two]);
  await outbox.send([]);
  expect(uploaded).toEqual(['1', '2']);
});

test('what can neither be uploaded nor kept is given back, and nothing else', async () => {
  vi.spyOn(phone.keyValueStorage, 'set').mockRejectedValue(new Error('The storage is full'));
  const { outbox, uploaded } = outboxOf((id) => id === '2');
  expect(await outbox.send([one, two])).toEqual([two]);
  expect(uploaded).toEqual(['1']);
});
