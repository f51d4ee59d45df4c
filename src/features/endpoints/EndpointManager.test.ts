import { expect, onTestFinished, test } from 'vitest';

import { startSimulator } from '../../../simulator/startSimulator';
import { DEMO } from '../../../simulator/world/addDemoAccount';
import { startWorld } from '../../../tests/storeWorld';
import { CONFIG } from '../../ground/requests';
import { NetworkError } from '../../platform/http';

/** The app on a phone with one account, and a second server. */
async function twoServers() {
  const world = await startWorld();
  const other = await startSimulator({ travelMillis: 0 });
  onTestFinished(() => other.close());
  const appSpace = await world.startApp();
  const session = await world.signIn(appSpace, DEMO);
  await appSpace.joinUserSpace(session);

  /** A new start: the code loads afresh, with the server that its build names. */
  const restart = (buildServer = world.server.url) => {
    CONFIG.api_endpoint = buildServer;
    return world.startApp();
  };
  return { ...world, other, session, restart, endpoints: appSpace.endpointManager };
}

test('requests go to the server that was added last, also after a restart', async () => {
  const { server, other, session, endpoints, restart } = await twoServers();
  endpoints.add(other.url);
  await session.validate();
  expect(other.requests).toHaveLength(1);

  const { endpointManager } = await restart();
  expect(CONFIG.api_endpoint).toBe(other.url);
  expect(endpointManager).toMatchObject({ currentEp: other.url, endpoints: [other.url], defaultEp: server.url });
});

test('only known servers can be chosen, each is listed once, and the default one never', async () => {
  const { server, endpoints } = await twoServers();
  endpoints.add('http://a');
  endpoints.add('http://a ');
  endpoints.add('http://a');
  endpoints.add(server.url);
  endpoints.setCurrent('http://unknown');
  expect(endpoints).toMatchObject({ currentEp: 'http://a ', endpoints: ['http://a', 'http://a '] });

  endpoints.remove('http://a ');
  expect(endpoints).toMatchObject({ currentEp: 'http://a ', endpoints: ['http://a'] });
});

test('a build whose own server was once added by hand takes it out of the list', async () => {
  const { endpoints, restart } = await twoServers();
  endpoints.add('http://new');
  endpoints.add('http://other');
  const { endpointManager } = await restart('http://new');
  expect(endpointManager).toMatchObject({ defaultEp: 'http://new', currentEp: 'http://other', endpoints: ['http://other'] });
});

test('an address without http:// gives no answer, the account stays signed in, and the next start leaves it out', async () => {
  const { server, session, endpoints, restart } = await twoServers();
  endpoints.add('abc');
  await expect(session.requestBaseApi('/users')).rejects.toBeInstanceOf(NetworkError);
  const { userSpace, endpointManager } = await restart();
  expect(userSpace?.uid).toBe(session.uid);
  expect(endpointManager).toMatchObject({ currentEp: server.url, endpoints: [] });
});
