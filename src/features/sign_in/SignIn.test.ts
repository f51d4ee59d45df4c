/*
 * Runs `SignIn` against a server and a phone kept in memory, mostly with answers held back so that
 * they arrive at an awkward moment. `server.next` prepares an answer, a wait makes sure that the
 * request is out, and `release` lets the answer go. The tests then look at the result of `run`,
 * the account that is open, and what the phone has stored. `run` gives `null` for success and
 * otherwise the text to show.
 */
import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { SignIn } from './SignIn';

const MOBILE = '13900000001';
const SECOND_NUMBER = '13900000002';

async function startSignIn() {
  const world = await startWorld();
  const account = world.server.addAccount({ uid: '1', mobile: MOBILE, name: '小明' });
  const appSpace = await world.startApp();
  // Looks at both stores, the secrets and the plain values, since an abandoned sign-in must leave
  // neither a session nor data of a user behind.
  const dataOnPhone = () => [...world.secrets.keys(), ...[...world.values.keys()].filter((key) => key.includes('User.'))];
  return { ...world, account, appSpace, dataOnPhone, attempt: new SignIn(appSpace) };
}

// A validity check made with the old token is refused only after the second number has brought a
// new token for the same uid. That late 401 says nothing about the new token, so the check must
// still end in `true`. Starting the app once more shows that the new token was stored as well.
test('another number of an account that is signed in says so, and the account goes on with the new token', async () => {
  const { server, startApp, account, appSpace, codeFor } = await startSignIn();
  await new SignIn(appSpace).run(MOBILE, await codeFor(MOBILE));
  const session = appSpace.userSpace!.session;
  const late = server.next('GET', /validity$/, { status: 401, hold: true });
  const isValid = session.validate();
  await vi.waitFor(() => expect(server.requestsTo('GET', /validity$/)).toHaveLength(1));

  const signingIn = new SignIn(appSpace).run(SECOND_NUMBER, await codeFor(SECOND_NUMBER));
  server.next('POST', '/api/auth/login', { fields: { uid: '1', token: account.signIn() } });
  // Reads `account.token` at each request, so only the newest token counts, even after a later
  // renewal.
  account.accepts = (token) => token === account.token;
  expect(await signingIn).toBe('此账号已登陆');
  late.release();
  expect(await isValid).toBe(true);

  await appSpace.userSpace!.profile.load();
  const { userSpace } = await startApp();
  expect(userSpace?.userName).toBe('小明');
  expect(await userSpace!.session.validate()).toBe(true);
});

test.each([
  ['the code is being checked', 'POST', '/api/auth/login'],
  ['the profile loads', 'GET', '/api/users/1/profile'],
])('who goes back while %s leaves nothing on the phone', async (_, method, path) => {
  const { server, appSpace, attempt, codeFor, dataOnPhone } = await startSignIn();
  // Holds every request to this path, so a repeated one cannot slip through before the sign-in is
  // abandoned.
  const slow = server.next(method, path, { hold: true, times: Infinity });
  const running = attempt.run(MOBILE, await codeFor(MOBILE));
  await vi.waitFor(() => expect(server.requestsTo(method, path)).not.toEqual([]));
  attempt.abandon();
  slow.release();
  await running;
  // Polls, because the clearing up may go on after `run` has returned.
  await vi.waitFor(() => expect(dataOnPhone()).toEqual([]));
  expect(appSpace.userSpace).toBeNull();
});

// The login answer of the abandoned attempt arrives at two different moments. In the first case
// the next attempt still waits for its profile; in the second it has finished before `late` is
// released.
test.each(['while the next one is on its way', 'when the next one has succeeded'])(
  'the answer to a sign-in that was given up does no harm %s',
  async (when) => {
    const { server, startApp, account, appSpace, attempt, codeFor } = await startSignIn();
    account.accepts = (token) => token === account.token;
    const late = server.next('POST', '/api/auth/login', { hold: true });
    const givenUp = attempt.run(MOBILE, await codeFor(MOBILE));
    await vi.waitFor(() => expect(server.requestsTo('POST', '/api/auth/login')).toHaveLength(1));
    attempt.abandon();

    const slow = server.next('GET', '/api/users/1/profile', { hold: true, times: Infinity });
    const next = new SignIn(appSpace).run(MOBILE, await codeFor(MOBILE));
    await vi.waitFor(() => expect(server.requestsTo('GET', '/api/users/1/profile')).not.toEqual([]));
    if (when.startsWith('when')) {
      slow.release();
      await next;
    }
    late.release();
    await givenUp;
    slow.release();
    expect(await next).toBeNull();
    // The server takes just the current token, so this tells whether the session that is left
    // holds it. The restart below checks the same for what was stored.
    expect(await appSpace.userSpace!.session.validate()).toBe(true);
    expect((await startApp()).userSpace?.userName).toBe('小明');
  },
);

test('the answer to a sign-in that was given up does no harm when a second one has renewed the same account', async () => {
  const { server, account, appSpace, attempt, codeFor } = await startSignIn();
  await attempt.run(MOBILE, await codeFor(MOBILE));
  // The token is made here, before the one for the second sign-in, so the answer that arrives last
  // carries the older token. If it replaced the newer one, the validation at the end would fail.
  const late = server.next('POST', '/api/auth/login', { hold: true, fields: { uid: '1', token: account.signIn() } });
  const givenUp = new SignIn(appSpace).run(SECOND_NUMBER, await codeFor(SECOND_NUMBER));
  // Two, because the sign-in that set up the account has already made one such request.
  await vi.waitFor(() => expect(server.requestsTo('POST', '/api/auth/login')).toHaveLength(2));
  server.next('POST', '/api/auth/login', { fields: { uid: '1', token: account.signIn() } });
  expect(await new SignIn(appSpace).run(SECOND_NUMBER, await codeFor(SECOND_NUMBER))).toBe('此账号已登陆');
  late.release();
  await givenUp;
  account.accepts = (token) => token === account.token;
  expect(await appSpace.userSpace!.session.validate()).toBe(true);
});

// Goes past `SignIn` and joins the session directly. The session is destroyed while
// `joinUserSpace` is still running, which must then not open the account.
test('who goes back while the stores of the first account load stays signed out', async () => {
  const { appSpace, signIn } = await startSignIn();
  const session = await signIn(appSpace, MOBILE);
  const joining = appSpace.joinUserSpace(session);
  await session.destroy();
  await joining;
  expect(appSpace.userSpace).toBeNull();
});

test('a sign-in that fails after the code was right leaves nothing on the phone, and the next try works', async () => {
  const { server, appSpace, attempt, codeFor, dataOnPhone } = await startSignIn();
  // The code is accepted, but the next two profile requests are refused, which fails the sign-in
  // after a session has come into being.
  server.next('GET', '/api/users/1/profile', { times: 2, status: 400 });
  expect(await attempt.run(MOBILE, await codeFor(MOBILE))).toBe('登录失败，请稍后重试');
  await vi.waitFor(() => expect(dataOnPhone()).toEqual([]));
  expect(await attempt.run(MOBILE, await codeFor(MOBILE))).toBeNull();
  // Abandoning an attempt that has succeeded must change nothing, as the account now belongs to
  // the app.
  attempt.abandon(); // its screen goes, since the account shows
  expect(appSpace.userSpace?.userName).toBe('小明');
  expect(dataOnPhone()).toContain('session.1');
});

// The uid comes as the number 1 instead of the text "1". The account must be found again under the
// same key when the app restarts.
test('an account that the server names by a number is still signed in after a restart', async () => {
  const { server, attempt, codeFor, startApp } = await startSignIn();
  server.next('POST', '/api/auth/login', { fields: { uid: 1 } });
  expect(await attempt.run(MOBILE, await codeFor(MOBILE))).toBeNull();
  expect((await startApp()).userSpace?.userName).toBe('小明');
});

// While a sign-in is under way, a 401 for the open session may only mean that its token is being
// replaced, so it must not sign the person out.
test('while one of two sign-ins is still on its way, no refusal signs anybody out', async () => {
  const { server, appSpace, attempt, codeFor } = await startSignIn();
  await attempt.run(MOBILE, await codeFor(MOBILE));
  const first = server.next('POST', '/api/auth/login', { hold: true, status: 400 });
  const givenUp = new SignIn(appSpace).run(SECOND_NUMBER, '000000');
  await vi.waitFor(() => expect(server.requestsTo('POST', '/api/auth/login')).toHaveLength(2));
  const second = server.next('POST', '/api/auth/login', { hold: true, status: 400 });
  const running = new SignIn(appSpace).run(SECOND_NUMBER, '000000');
  first.release();
  await givenUp;

  // The first attempt has ended and the second has not. A simple mark that the first one cleared
  // would let this 401 sign the account out, so each pending sign-in has to count.
  server.next('GET', /validity$/, { status: 401 });
  await appSpace.userSpace!.session.validate();
  expect(appSpace.userSpace?.uid).toBe('1');
  second.release();
  await running;
});
