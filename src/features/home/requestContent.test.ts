/*
 * Checks that a redirect by the configured endpoint makes `requestContent` fail, and that the
 * token does not travel on to the server the redirect names. Two local servers take part: one
 * answers with a 302, the other records every request it hears.
 */
import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';

import { expect, onTestFinished, test, vi } from 'vitest';

import { CONFIG, createCMSAPIRequestor } from '../../ground/requests';
import { NetworkError } from '../../platform/http';
import { requestContent } from './requestContent';

/**
 * Starts a server on a free port and resolves to its address only once it listens. It closes when
 * the test finishes.
 */
async function serve(answer: RequestListener) {
  const server = createServer(answer).listen();
  onTestFinished(() => void server.close());
  await once(server, 'listening');
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}

test('the token goes to our own server only, wherever that points', async () => {
  const hear = vi.fn<RequestListener>((_, response) => void response.end('{}'));
  const stranger = await serve(hear);
  CONFIG.api_endpoint = await serve((_, response) => void response.writeHead(302, { Location: stranger }).end());
  const session = { token: 'secret', requestCMSApi: createCMSAPIRequestor() } as never;
  await expect(requestContent(session, '/articles', {})).rejects.toThrow(NetworkError);
  // What other requests of this run still look for may be sent on.
  expect(hear.mock.calls.filter(([{ headers }]) => headers.token)).toEqual([]);
});
