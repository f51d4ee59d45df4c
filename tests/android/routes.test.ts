import { expect, test } from 'vitest';

import { openSignedIn } from './AndroidApp';

/** For screens that cannot do without. */
const PARAMS: Record<string, object> = {
  TPDeviceBind: { peripheral: { type: 'tsec_fat_scale', id: 'AA:BB:CC:DD:EE:FF', name: '体脂秤' }, deviceName: '体脂秤' },
};

test('every tab and every route opens without an error', async () => {
  const app = await openSignedIn();
  for (const name of [...app.tabs, ...app.stack.routeNames]) {
    await app.open(name, PARAMS[name]);
    const { name: onTop, state } = app.topRoute;
    expect.soft([onTop, state?.routes[state.index!]?.name]).toContain(name);
    await app.backTo(1);
  }
});
