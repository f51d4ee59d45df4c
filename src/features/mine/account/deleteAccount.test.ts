import { expect, test } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { deleteAccount } from './deleteAccount';

const MOBILE = '13900000004';

test.each([
  ['a 401 after a lost answer says that the account is gone', [{ lost: true }], true],
  ['a 401 to the first try deletes nothing', [{ status: 401 }], false],
  ['neither does one after an answer that was a failure', [{ status: 503 }, { status: 401 }], false],
])('%s', async (_, faults, isDeleted) => {
  const world = await startWorld();
  const session = await world.signIn(await world.startApp(), MOBILE);
  for (const fault of faults) world.server.next('DELETE', /users/, fault);
  const deletion = deleteAccount(session, await world.codeFor(MOBILE));
  await (isDeleted ? deletion : expect(deletion).rejects.toMatchObject({ status: 401 }));
  expect(world.server.accountOf(MOBILE) === undefined).toBe(isDeleted);
});
