/*
 * Checks that requests which carry the account's token stop at a redirect. Two local servers share
 * the list asked: the first answers the tested path with a redirect to the second, which marks
 * what reaches it with "elsewhere". The test passes when the first was asked and the second was
 * not.
 */
import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';

import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../tests/storeWorld';
import { Conversation } from '../features/consultation/Conversation';
import { requestContent } from '../features/home/requestContent';
import { readToiletCode } from '../features/urinalysis/public_toilets/toiletCode';
import { ToiletStart } from '../features/urinalysis/public_toilets/ToiletStart';
import { CONFIG } from '../ground/requests';
import type { Session } from '../ground/session';

const MOBILE = '13900000057';

/**
 * Listens on a free port that the system picks, which is known only after the listening event. The
 * server closes when the test ends.
 */
async function serve(listener: RequestListener) {
  const server = createServer(listener).listen();
  onTestFinished(() => void server.close());
  await once(server, 'listening');
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}

const messageCenter = { registerChannel: () => {} };
const chatOf = (session: Session) => new Conversation({ session, entry: { convid: '1' }, messageCenter } as never);

test.each<[what: string, path: RegExp, send: (session: Session) => Promise<unknown>]>([
  ['articles', /articles/, (session) => requestContent(session, '/articles', {})],
  ['the doctors of a chat', /member/, (session) => chatOf(session).queryConvDetail()],
  ['a public test', /start/, (session) => new ToiletStart(session, readToiletCode('20991231.AB1.c2ln')!, 'v60').start()],
])('the request for %s follows no redirect, which would take the token elsewhere', async (_, path, send) => {
  const world = await startWorld();
  world.server.addAccount({ mobile: MOBILE });
  const session = await world.signIn(await world.startApp(), MOBILE);
  const asked: string[] = [];
  const elsewhere = await serve(({ url }, response) => void response.end('{}', () => asked.push(`elsewhere${url}`)));
  // Set after the sign-in, which therefore does not go through this server.
  CONFIG.api_endpoint = await serve(({ url = '' }, response) => {
    asked.push(url);
    // Others ask first whether they may send.
    if (!path.test(url)) return void response.writeHead(200, { 'Content-Length': 17 }).end('{"properties":{}}');
    // A 307 keeps method and body, so a client that followed it would repeat the whole request at
    // the other server.
    response.writeHead(307, { Location: elsewhere + url }).end();
  });
  // How the request ends does not matter here; the catch only keeps its failure from becoming an
  // unhandled rejection.
  send(session).catch(() => {});
  await vi.waitFor(() => expect(asked).toContainEqual(expect.stringMatching(path)));
  // Gives a followed redirect time to arrive; without the wait the next check could pass too
  // early.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(asked.filter((url) => url.startsWith('elsewhere'))).toEqual([]);
});
