/*
 * These tests drive a running simulator the way a phone does, by HTTP requests and in one case a
 * raw socket, and compare the answers with what the simulator object shows from inside. Each test
 * gets its own simulator, reached through the shared variable. Most requests go through `send`,
 * which reduces an answer to its status and its parsed document, while tests that look at headers,
 * raw text or files use `fetch` themselves. Accounts, faults, the clock and toilets are set
 * directly on the simulator before the requests that depend on them.
 */
import { once } from 'node:events';
import { connect } from 'node:net';

import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { Fault } from './server/Faults';
import { startSimulator, type Simulator } from './startSimulator';

const mobile = '13900000001';
let simulator: Simulator;

// Starts afresh for every test, so accounts, queued faults and recorded requests do not carry
// over. The tests read `simulator.url` because the port is whichever one was free, and travel
// takes no time here.
beforeEach(async () => {
  simulator = await startSimulator({ appDirectory: `${__dirname}/phone`, travelMillis: 0 });
});
afterEach(() => simulator.close());

/**
 * Without a token the spread adds no header, and without a body `JSON.stringify(undefined)` gives
 * undefined, so a GET goes out with no content.
 */
async function send(method: string, path: string, { body, token }: { body?: object; token?: string } = {}) {
  const response = await fetch(simulator.url + path, {
    method,
    headers: { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }) },
    body: JSON.stringify(body),
  });
  // A missing length reads as `Number(null)`, which is 0. Answers such as a 204 therefore skip
  // `json()`, which would throw on empty text, and the result has a status only.
  const hasBody = Number(response.headers.get('Content-Length')) > 0;
  return { status: response.status, ...(hasBody && ((await response.json()) as { properties: Record<string, unknown> })) };
}

const askForCode = (number = mobile) =>
  send('POST', '/api/auth/vericode', { body: { mobile: number, usage: 'login', product: '澜栖' } });
const signInWith = (code: string) => send('POST', '/api/auth/login', { body: { mobile, code } });

test('a new number becomes an account with its first good code, which is good once', async () => {
  expect((await askForCode()).status).toBe(204);
  const code = simulator.smsTo(mobile);
  // The code could happen to be the wrong guess itself, so the guess moves to 000001 when the real
  // one is 000000.
  const wrongCode = code === '000000' ? '000001' : '000000';
  expect(await signInWith(wrongCode)).toMatchObject({ status: 400, properties: { code: 'AuthenticationFailed' } });
  // A failed try must not create the account, nor use up the code: the good one still works on the
  // next line.
  expect(simulator.accountOf(mobile)).toBeUndefined();

  const { properties } = await signInWith(code);
  const { uid, token } = properties as { uid: string; token: string };
  expect(await send('GET', `/api/users/${uid}/profile`, { token })).toEqual({ status: 200, properties: { mobile } });
  expect((await signInWith(code)).status).toBe(400);
});

test('a code lasts for ten minutes', async () => {
  await askForCode();
  // One millisecond beyond the ten minutes, 600,001 in all, so that the code is just out of date.
  // The clock is moved after the code was made, for its age counts from then.
  simulator.clock.set(Date.now() + 10 * 60_000 + 1);
  const { status } = await signInWith(simulator.smsTo(mobile));
  expect(status).toBe(400);
});

test("an account's resources open to its own tokens only, old ones included", async () => {
  const account = simulator.addAccount({ uid: '12', mobile });
  const other = simulator.addAccount({ mobile: '13900000002' });
  // Kept before the second sign-in, because `signIn` puts a newer token into `account.token`.
  const firstToken = account.token;
  account.signIn();

  const statusWith = async (token?: string) => (await send('GET', '/api/users/12/validity', { token })).status;
  expect(await statusWith(firstToken)).toBe(200);
  expect(await statusWith(account.token)).toBe(200);
  expect(await statusWith()).toBe(401);
  expect(await statusWith('made-up')).toBe(401);
  expect(await statusWith(other.token)).toBe(403);
  // No token is sent, yet the answer is 404 and not 401: an unknown address is refused as unknown
  // before anyone is asked to sign in.
  expect(await send('GET', '/api/users/12/nothing')).toMatchObject({ status: 404, properties: { code: 'NotFound' } });
});

test('the profile takes one good field at a time', async () => {
  const { uid, token, profile } = simulator.addAccount({ mobile, name: '周然' });
  const put = async (body: object) => (await send('PUT', `/api/users/${uid}/profile`, { token, body })).status;
  expect(await put({ height: '172' })).toBe(204);
  // In order: no field, a value outside the choices, a number that may not be written, a file that
  // was never uploaded, and two fields at once.
  for (const bad of [{}, { gender: 'X' }, { mobile: '1' }, { avatar: { filename: 'none.png' } }, { name: 'A', weight: 60 }]) {
    expect(await put(bad), JSON.stringify(bad)).toBe(400);
  }
  // `profile` is the account's own object, so this shows that a refused request left nothing
  // behind, not even the good half of the last one.
  expect(profile).toEqual({ mobile, name: '周然', height: '172' });
});

test('an avatar is written and read through signed addresses', async () => {
  const { uid, token } = simulator.addAccount({ mobile });
  const uploaded = await send('POST', `/api/users/${uid}/avatar_uploads`, { token, body: { mime: 'image/png' } });
  const { filename, signed_url, headers } = uploaded.properties as {
    filename: string;
    signed_url: string;
    headers: Record<string, string>;
  };
  expect((await fetch(signed_url, { method: 'PUT', headers, body: 'a picture' })).status).toBe(204);
  // The address was signed for writing. Reading with it is refused, and the profile has to hand
  // out another one for that.
  expect((await fetch(signed_url)).status).toBe(403);

  await send('PUT', `/api/users/${uid}/profile`, { token, body: { avatar: { filename } } });
  const { properties } = await send('GET', `/api/users/${uid}/profile`, { token });
  const picture = await fetch((properties as { avatar: { download: { url: string } } }).avatar.download.url);
  expect(picture.headers.get('Content-Type')).toBe('image/png');
  expect(await picture.text()).toBe('a picture');
});

test('a fault meets as many requests as it is told to, and only those it is meant for', async () => {
  const path = '/api/auth/vericode';
  simulator.next('POST', path, { times: 2, status: 503, only: { body: { mobile } } });
  // Another number does not match `only`, so it passes and leaves both uses of the fault for the
  // requests that follow.
  expect((await askForCode('13900000002')).status).toBe(204);
  // The array's elements are awaited one after another, which makes the order of the statuses
  // certain: two faults, then a normal answer.
  expect([(await askForCode()).status, (await askForCode()).status, (await askForCode()).status]).toEqual([503, 503, 204]);
  expect(simulator.requestsTo('POST', path, { body: { mobile } })).toHaveLength(3);

  simulator.next('POST', /vericode/, { cut: true });
  await expect(askForCode()).rejects.toThrow();
});

test('a fault puts a web page, nothing, or other values in the place of an answer, or hides its length', async () => {
  const { uid, token } = simulator.addAccount({ mobile, name: '周然' });
  const path = `/api/users/${uid}/profile`;
  // Queues one fault and makes the one request that consumes it. Plain `fetch` is used since
  // `send` would parse the text and lose the length.
  const answerWith = async (fault: Fault) => {
    simulator.next('GET', path, fault);
    const response = await fetch(simulator.url + path, { headers: { Authorization: `Bearer ${token}` } });
    return { status: response.status, length: response.headers.get('Content-Length'), text: await response.text() };
  };
  const profile = { mobile, name: '周然' };
  expect(await answerWith({ webPage: true })).toMatchObject({ status: 200, text: expect.stringContaining('<!DOCTYPE html>') });
  expect(await answerWith({ status: 204 })).toEqual({ status: 204, length: null, text: '' });
  expect(await answerWith({ withoutLength: true })).toEqual({
    status: 200,
    length: null,
    text: JSON.stringify({ properties: profile }),
  });
  const documentWith = async (fault: Fault) => JSON.parse((await answerWith(fault)).text);
  expect(await documentWith({ fields: { name: null } })).toEqual({ properties: { mobile, name: null } });
  expect(await documentWith({ objectsForTexts: true })).toEqual({
    properties: { mobile: { text: mobile }, name: { text: '周然' } },
  });
});

test('an answer that is held back tells what was true when it was asked for', async () => {
  const { uid, token, profile } = simulator.addAccount({ mobile, name: '旧' });
  const readName = async () => (await send('GET', `/api/users/${uid}/profile`, { token })).properties?.name;
  const held = simulator.next('GET', `/api/users/${uid}/profile`, { hold: true });
  const late = readName();
  // `late` is not awaited, so the name may change only once the server has the request. Otherwise
  // the first read could see the new name as well.
  await vi.waitFor(() => expect(simulator.requests).toHaveLength(1));
  profile.name = '新';
  // The hold was spent on the first request, so this one is answered at once although it was asked
  // later.
  expect(await readName()).toBe('新');
  held.release();
  expect(await late).toBe('旧');
});

test('the app comes from its directory, and nothing from beside it', async () => {
  const statusOf = async (path: string) => (await fetch(simulator.url + path)).status;
  expect(await statusOf('/index.html')).toBe(200);
  // With a plain slash `fetch` would resolve the two dots before sending. The encoded one reaches
  // the server as written.
  expect(await statusOf('/..%2fmain.ts')).toBe(404);
});

test('while the line is cut nothing answers but the files of the app', async () => {
  simulator.cutLine();
  await expect(askForCode()).rejects.toThrow();
  expect((await fetch(`${simulator.url}/phone`)).status).toBe(200);
  simulator.restoreLine();
  expect((await askForCode()).status).toBe(204);
});

test('a phone that goes away while its socket is refused does no harm', async () => {
  // A raw connection is needed because `fetch` cannot reset a line in the middle of an upgrade.
  const line = connect(Number(new URL(simulator.url).port), '127.0.0.1');
  const head = ['GET /api/health_center/nowhere HTTP/1.1', 'Host: phone', 'Connection: Upgrade', 'Upgrade: websocket'];
  line.write(`${head.join('\r\n')}\r\n\r\n`, () => line.resetAndDestroy());
  await once(line, 'close');
  // An ordinary request still gets its answer, so the reset did not bring the server down.
  expect((await askForCode()).status).toBe(204);
});

test('a busy toilet takes no second test, and its test can be hurried to the result that was chosen', async () => {
  const { uid } = simulator.addAccount({ mobile });
  const toilet = simulator.toilets.add({ serialNumber: '2301BBBK0099', owner: uid });
  toilet.pace = { millis: 0, reads: 0 };
  const start = () => {
    toilet.start({ uid, type: 'urinalysis' });
    toilet.catchUp();
  };
  await send('PUT', '/simulator/next_outcome', { body: { outcome: 'dangerous' } });
  start();
  start();
  // The second start is recorded with an error rather than thrown, and the test already running
  // keeps its parameters.
  expect(toilet.startActions.map(({ error }) => error?.message)).toEqual([undefined, '马桶正在检测']);
  expect(toilet.tests.get('urinalysis')?.start_params).toEqual({ box_index: 0 });

  for (let phase = 0; phase < 3; phase++) await send('POST', `/simulator/toilets/${toilet.id}/go_on`);
  // Polled, as the report may arrive a little after the last request is answered.
  await expect.poll(() => simulator.reports.of(uid)).toMatchObject([{ summary: { level: 'dangerous' } }]);
  expect(toilet.state.slots[0]?.dipstick?.left_count).toBe(29);
  expect(toilet.tests.size).toBe(0);
});

test('covers and portraits are pictures that a phone can draw', async () => {
  const { articles, content, storage } = simulator;
  const covers = [
    ...articles.list.filter(({ cover }) => cover).map(({ _id }) => `/sites/article_covers/${_id}`),
    ...content.articles.filter(({ cover }) => cover).map(({ id }) => `/sites/content/${id}/cover`),
  ];
  const pictures = await Promise.all(covers.map(async (path) => (await fetch(simulator.url + path)).arrayBuffer()));
  const portraits = ['13800138001', '13800138002'].map(
    (mobile) => storage.find(simulator.accountOf(mobile)!.profile.avatar!.filename)!.bytes!,
  );
  // Bytes 1 to 3 of a PNG file spell its name; byte 0 is not a letter. An empty list of pictures
  // would fail below too, since the set would hold nothing.
  const formats = [...pictures.map((picture) => Buffer.from(picture)), ...portraits].map((bytes) =>
    bytes.toString('ascii', 1, 4),
  );
  expect(new Set(formats)).toEqual(new Set(['PNG']));
});
