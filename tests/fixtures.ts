import { test as base, expect } from '@playwright/test';

import { startSimulator, type Simulator } from '../simulator/startSimulator';
import { App } from './App';

/** Each test has a phone and a server of its own. */
export const test = base.extend<{ server: Simulator; app: App }>({
  server: async ({}, use) => {
    const server = await startSimulator();
    await use(server);
    await server.close();
  },

  app: async ({ page, server }, use) => {
    const app = new App(page, server);
    await app.waitForScreens();
    await use(app);
    const errors = await page.evaluate(() =>
      window.virtualPhone?.uncaughtErrors.map((error) => (error instanceof Error ? error.stack : String(error))),
    );
    expect(errors ?? []).toEqual([]);
  },
});

export { expect };
