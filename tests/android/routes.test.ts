import { expect, test } from 'vitest';

import { openSignedIn } from './AndroidApp';

/** For screens that cannot do without. */
const PARAMS: Record<string, object> = {
  TPDeviceBind: { peripheral: { type: 'tsec_fat_scale', id: 'AA:BB:CC:DD:EE:FF', name: '体脂秤' }, deviceName: '体脂秤' },
};

test('every tab and every route opens without an error', async () => {
  const app = await openSignedIn();
  const { routeNames, routes } = app.stack;
  const tabs = routes[0]!.state!.routeNames!;

  for (const name of [...tabs, ...routeNames]) {
    await app.open(name, PARAMS[name]);
    expect.soft(app.openRoutes).toContain(name);
    await app.backToTabs();
  }
});
