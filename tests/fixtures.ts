import { test as base, expect } from '@playwright/test';

import { startSimulator, type Simulator } from '../simulator/startSimulator';
import { App } from './App';

export const test = base.extend<{ app: App }, { server: Simulator }>({
  server: [
    async ({}, use) => {
      const server = await startSimulator();
      await use(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  app: async ({ page, server }, use) => {
    const app = new App(page, server);
    await use(app);
    // The app silences the console, so this is where an error would show.
    const errors = await page.evaluate(() =>
      window.virtualPhone?.uncaughtErrors.map((error) => String((error as Error).stack ?? error)),
    );
    expect(errors ?? []).toEqual([]);
  },
});

let lastMobile = 13600000000;

/** A number that no other test uses, so that tests can run side by side. */
export const newMobile = () => String(++lastMobile);

export { expect };
