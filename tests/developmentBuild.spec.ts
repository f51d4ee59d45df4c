import { execFile } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';

import { startSimulator } from '../simulator/startSimulator';
import { DEMO } from '../simulator/world/addDemoAccount';
import { test as base, expect } from './fixtures';

const root = join(__dirname, '..');
const appDirectory = join(root, '.cache/development');

const test = base.extend({
  server: [
    async ({}, use) => {
      const args = ['export', '-p', 'web', '--dev', '--no-minify', '--output-dir', appDirectory];
      await promisify(execFile)(process.execPath, [join(root, 'node_modules/expo/bin/cli'), ...args], {
        cwd: root,
        env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
      });
      const server = await startSimulator({ appDirectory });
      await use(server);
      await server.close();
    },
    { scope: 'test', timeout: 300_000 }, // the first one on a machine
  ],
});

// What `npm run dev` shows has checks that release builds leave out.
test('a development build opens, too', async ({ app, page }) => {
  // The bundler's line for new sources. Without it the page would load itself again.
  await page.routeWebSocket(/\/(hot|message)$/, () => {});
  await app.open();
  await app.signIn(DEMO);
  await app.tab('我的').click();
  await expect(page.getByRole('button', { name: '组件' })).toBeVisible();
});
