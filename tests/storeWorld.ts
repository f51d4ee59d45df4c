import { expect, onTestFinished } from 'vitest';

import { startSimulator } from '../simulator/startSimulator';
import { AppSpace } from '../src/app/AppSpace';
import { CONFIG } from '../src/ground/requests';
import { Session } from '../src/ground/session';
import { Hooks, type FeatureBundle } from '../src/navigation/Hooks';
import { createMemoryPhone } from '../src/platform/memory/memoryPhone';
import { installPhone } from '../src/platform/phone';

/** For store tests: a fresh phone in memory, and a server of its own. */
export async function startWorld() {
  // What is late here is late on purpose.
  const server = await startSimulator({ travelMillis: 0 });
  onTestFinished(() => server.close());
  CONFIG.api_endpoint = server.url;
  const memory = createMemoryPhone({ homeServer: server.url });
  installPhone(memory.phone);

  async function codeFor(mobile: string) {
    await fetch(`${server.url}/api/auth/vericode`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ mobile, usage: 'login', product: '澜栖' }),
    });
    return server.smsTo(mobile);
  }

  return {
    server,
    ...memory,
    async startApp(...bundles: FeatureBundle[]) {
      const appSpace = await AppSpace.create({ hooks: new Hooks(bundles) });
      // What its stores still ask would reach the next test's server, which would sign out accounts with the same uid.
      onTestFinished(async () => void (await Promise.allSettled(appSpace.userSpaces.map((userSpace) => userSpace.exit()))));
      return appSpace;
    },

    codeFor,

    /** No search runs any more, and no device is connected. */
    bluetoothRests: () => expect.poll(() => [memory.bluetooth.links, memory.bluetooth.isScanning]).toEqual([[], false]),

    /** Signs in as a person does, for stores that need a session. */
    async signIn({ appContext }: AppSpace, mobile: string) {
      return Session.login({ mobile, code: await codeFor(mobile) }, { appContext });
    },
  };
}
