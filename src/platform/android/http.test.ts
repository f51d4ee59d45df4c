/*
 * Runs the app's Android `http` against a real local server, with the global `fetch` replaced by a
 * copy of the behaviour in which Expo departs from a browser. Each test starts its own server,
 * whose listener plays one awkward case: an answer cut short, a compressed one, or an echo of the
 * content type. The replaced `fetch` has to be in place before a request is sent, which
 * `beforeEach` sees to.
 */
import { once } from 'node:events';
import { createServer, request, type IncomingMessage, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gunzipSync, gzipSync } from 'node:zlib';

import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { NetworkError } from '../http';
import { http } from './http';

const GET = { method: 'GET', headers: {} };
const TEXT = '{"name":"周然"}';
/**
 * Counted in bytes, not characters: the text has 13 characters, but the two Chinese ones take
 * three bytes each, which makes 17.
 */
const LENGTH = Buffer.byteLength(TEXT);

/** Does what the Kotlin and the script of Expo's `fetch` do, where a browser does otherwise. */
async function expoFetch(url: string, { method, headers, body }: { method: string; headers: object; body?: Blob }) {
  // The order matters: the caller's headers win over the default encodings, and the type of the
  // body wins over both.
  const sent = { 'Accept-Encoding': 'zstd, br, gzip', ...headers, ...(body && { 'Content-Type': body.type }) };
  const [answer] = (await once(request(url, { method, headers: sent }).end(await body?.text()), 'response')) as [IncomingMessage];
  const chunks: Buffer[] = [];
  // The error of a broken connection is swallowed, so a cut answer looks like a complete but
  // shorter one.
  await answer.forEach((chunk) => void chunks.push(chunk)).catch(() => {});
  const isPacked = answer.headers['content-encoding'] === 'gzip';
  const bytes = isPacked ? gunzipSync(Buffer.concat(chunks)) : Buffer.concat(chunks);
  return new Response(bytes, { headers: isPacked ? {} : (answer.headers as Record<string, string>) });
}

beforeEach(() => void vi.stubGlobal('fetch', expoFetch));

async function serve(listener: RequestListener) {
  const server = createServer(listener).listen();
  onTestFinished(() => void server.close());
  await once(server, 'listening');
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}

test.each(['request', 'transfer'] as const)('a %s whose answer is cut has none', async (send) => {
  const url = await serve((_, response) => {
    // Promises 18 bytes and sends 17. The connection is destroyed only once the write is through,
    // so that the head of the answer arrives.
    response.writeHead(200, { 'Content-Length': LENGTH + 1 }).write(TEXT, () => response.destroy());
  });
  await expect(http[send](url, GET)).rejects.toThrow(NetworkError);
});

test('a server that likes to compress still says how long its answers are', async () => {
  const url = await serve(({ headers }, response) => {
    if (!headers['accept-encoding']?.includes('gzip')) response.end(TEXT);
    else response.setHeader('Content-Encoding', 'gzip').end(gzipSync(TEXT));
  });
  const answer = await http.request(url, GET);
  expect([answer.header('Content-Length'), await answer.json()]).toEqual([String(LENGTH), { name: '周然' }]);
  expect((await http.transfer(url, GET)).body.size).toBe(LENGTH);
});

test('a file goes up with the type that its address was signed for', async () => {
  const url = await serve(({ headers }, response) => response.end(headers['content-type']));
  const headers = { 'Content-Type': 'application/octet-stream' };
  // The blob's own type differs from the header on purpose. The replaced `fetch` would send
  // image/jpeg, unless `http` first gives the blob the type of the header.
  const answer = await http.transfer(url, { method: 'PUT', headers, body: new Blob(['photo'], { type: 'image/jpeg' }) });
  expect(await answer.body.text()).toBe('application/octet-stream');
});
