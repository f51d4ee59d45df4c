import { expect, test } from 'vitest';

import { install, openSignedIn } from './AndroidApp';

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

test('a build of the device test tool starts it, and its screens open without an error', async () => {
  const app = await install();
  await app.start('kyv_device_tool');
  await app.find('硬件测试工具');
  for (const name of app.stack.routeNames) {
    await app.open(name);
    expect.soft(app.topRoute.name).toBe(name);
    await app.backTo(1);
  }
});
