/*
 * Checks how deleteAccount reads a refusal, against a simulated server that is told which faults
 * to produce. Each case signs in, queues its faults, asks for the deletion and then looks at the
 * promise, the server's account and the phone's session.
 */
import { expect, test, vi } from 'vitest';

import type { Fault } from '../../../../simulator/server/Faults';
import { startWorld } from '../../../../tests/storeWorld';
import { deleteAccount } from './deleteAccount';

const MOBILE = '13900000004';

// In the first case the answer gets lost, the retry is refused and the session proves invalid, so
// the deletion counts as done. After a 503 there was an answer, so the 401 that follows is passed
// on as it is.
test.each<[what: string, faults: Fault[], isDeleted: boolean]>([
  ['a refusal after a lost answer says that the account is gone', [{ lost: true }], true],
  ['one after a try that never arrived says that the code is wrong', [{ cut: true }, { status: 401 }], false],
  ['and so does one after a failure', [{ status: 503 }, { status: 401 }], false],
  ...[401, 403, 404, 410].map((status): [string, Fault[], boolean] => [`a ${status} deletes nothing`, [{ status }], false]),
])('%s', async (_, faults, isDeleted) => {
  const world = await startWorld();
  const session = await world.signIn(await world.startApp(), MOBILE);
  const onInvalid = vi.fn();
  session.onSessionInvalid(onInvalid);
  for (const fault of faults) world.server.next('DELETE', /users/, fault);
  const deletion = deleteAccount(session, await world.codeFor(MOBILE));
  // A failed deletion must carry the status of the last fault: 401 for a 503 followed by a 401.
  await (isDeleted ? deletion : expect(deletion).rejects.toMatchObject({ status: faults.at(-1)!.status }));
  expect(world.server.accountOf(MOBILE) === undefined).toBe(isDeleted);
  // Only then does it leave the phone.
  await Promise.resolve();
  expect(onInvalid).toHaveBeenCalledTimes(isDeleted ? 1 : 0);
});
