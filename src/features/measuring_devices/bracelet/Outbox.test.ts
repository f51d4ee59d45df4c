/*
 * Checks what an `Outbox` uploads, keeps on the phone and gives back when the server or the
 * storage fails. Each outbox gets the same user store and key, so a second one in a test acts like
 * the app's next start.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { RequestError } from '../../../ground/requests';
import { KVStore } from '../../../ground/storage';
import { phone } from '../../../platform/phone';
import { Outbox } from './Outbox';

// Skips the half second of pause after each upload.
vi.mock(import('../../../ground/async'), async (original) => ({ ...(await original()), sleep: async () => {} }));

afterEach(() => vi.restoreAllMocks());

const [one, two] = [{ _id: '1' }, { _id: '2' }];

function outboxOf(fails: (id: string) => boolean, error = new Error('The server is down')) {
  const uploaded: string[] = [];
  const outbox = new Outbox(KVStore.createUserStore('1'), 'C4.heartRates', async ({ _id }) => {
    if (fails(_id)) throw error;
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
  // '1' has arrived, so only '2' comes back to the caller, who still has to care for it.
  expect(await outbox.send([one, two])).toEqual([two]);
  expect(uploaded).toEqual(['1']);
});

test('what the server refuses rests, while all others go on, and has another try later', async () => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(0);
  const tries = vi.fn((id: string) => id === '1' && now() < 3_600_000);
  const { outbox, uploaded } = outboxOf(tries, new RequestError(400));
  await outbox.send([one]);
  await outbox.send([]);
  await outbox.send([two]);
  // The second and third `send` both find '1' waiting, but leave it out because it rests.
  expect(tries.mock.calls.flat()).toEqual(['1', '2']);
  now.mockReturnValue(3_600_000);
  await outbox.send([]);
  // After an hour '1' may be tried again, so it arrives behind '2'.
  expect(uploaded).toEqual(['2', '1']);
});
