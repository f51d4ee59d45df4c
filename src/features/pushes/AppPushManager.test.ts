import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { installPhone } from '../../platform/phone';
import type { AppPushEvent } from '../../platform/pushes';
import { EventsAgent } from '../analytics/EventsAgent';

const UDID = 'memory-phone';

// Time passes only while a test waits, so that no manager outlives its test.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(EventsAgent, 'intialize').mockResolvedValue();
});
afterEach(() => void vi.useRealTimers());

/** An app whose accounts have these uids, the last one in front, and whose push manager runs. */
async function started({ uids = ['1'], platformName = 'android' as 'android' | 'ios' } = {}) {
  const { server, startApp, signIn, phone } = await startWorld();
  let send: (event: AppPushEvent) => void = () => {};
  const pushes = {
    listen: vi.fn((listener) => (send = listener)),
    setReady: vi.fn(),
    setBadgeNumber: vi.fn(),
    offerScreens() {},
  };
  installPhone({ ...phone, platformName, pushes });

  const appSpace = await startApp();
  for (const uid of uids) {
    const { profile } = server.addAccount({ uid, mobile: `1390000000${uid}` });
    await appSpace.joinUserSpace(await signIn(appSpace, profile.mobile));
  }
  const manager = appSpace.appPushManager;
  // Reports come one after another, so none is left for the next test's server.
  onTestFinished(() => manager['report']());
  await manager.start();
  await vi.advanceTimersByTimeAsync(1000);
  await vi.waitFor(() => expect(server.requestsTo('PUT', /push_users$/)).toHaveLength(1));
  return { server, startApp, appSpace, manager, pushes, send: (event: AppPushEvent) => send(event) };
}

test('the phone receives pushes for the current account alone, and for nobody after the last sign-out', async () => {
  const { server, appSpace } = await started({ uids: ['1', '2'] });
  const receivers = () => server.pushUsers.ofDevice(UDID).uids;
  expect(receivers()).toEqual(['2']);
  appSpace.switchUserSpace('1');
  await vi.waitFor(() => expect(receivers()).toEqual(['1']));
  for (const userSpace of appSpace.userSpaces) await userSpace.exit();
  await vi.waitFor(() => expect(receivers()).toEqual([]));
});

test('a sign-out without a line is reported again until the server has it, and then no more', async () => {
  const { server, appSpace, manager } = await started();
  const reports = () => server.requestsTo('PUT', /push_users$/).length;
  /** Completes when the reports that have become due meanwhile are through. */
  async function waitForRetry() {
    await vi.advanceTimersByTimeAsync(10_000);
    await reportsEnd();
  }
  const reportsEnd = () => manager['reportLock'].executeWithLock(async () => {});
  await reportsEnd();
  const noLine = server.next('PUT', /push_users$/, { cut: true, times: Infinity });
  await appSpace.userSpace!.exit();
  await reportsEnd();
  await waitForRetry();
  expect(server.pushUsers.ofDevice(UDID).uids).toEqual(['1']);

  noLine.release();
  await waitForRetry();
  expect(server.pushUsers.ofDevice(UDID).uids).toEqual([]);
  const sent = reports();
  await waitForRetry();
  expect(reports()).toBe(sent);
});

test('reports that pile up end with the newest state', async () => {
  const { server, manager } = await started();
  const held = server.next('PUT', /push_users$/, { hold: true });
  manager.setClientNotificationCategoryState('urine', false);
  manager.setClientNotificationCategoryState('urine', true);
  manager.setClientNotificationCategoryState('message', false);
  held.release();
  const categories = { urine: { on: true }, message: { on: false } };
  await vi.waitFor(() => {
    expect(server.requestsTo('PUT', /push_users$/)).toHaveLength(4);
    expect(server.pushUsers.ofDevice(UDID).states.get('1')).toMatchObject({
      client_settings: { notification_categories: categories },
    });
  });
});

test('a category is on until it is switched off, and then stays off', async () => {
  const { manager, startApp } = await started();
  manager.setClientNotificationCategoryState('urine', false);
  const next = (await startApp()).appPushManager;
  await next.start();
  await vi.waitFor(() => expect(next.clientNotificationCategories.filter(({ on }) => !on)).toHaveLength(1));
  expect(next.clientNotificationCategories.map(({ id, on }) => [id, on])).toEqual([
    ['device_maintain', true],
    ['conversation', true],
    ['urine', false],
    ['message', true],
  ]);
});

test("a feature's settings reach the server for a signed-in account, current or not, without moving the pushes", async () => {
  const { server, manager } = await started({ uids: ['1', '2'] });
  manager.updateUserSettings('1', { chat: { silent: true } });
  manager.updateUserSettings('nobody', { chat: {} });
  manager.updateUserSettings('1', { sound: false });
  const stateOf = (uid: string) => server.pushUsers.ofDevice(UDID).states.get(uid);
  await vi.waitFor(() => expect(stateOf('1')).toMatchObject({ settings: { chat: { silent: true }, sound: false } }));
  expect(stateOf('nobody')).toBeUndefined();
  expect(server.requestsTo('PUT', /push_users$/)).toHaveLength(1);
});

test('the badge shows the unread total of the current account, counted once', async () => {
  const { appSpace, manager, pushes } = await started({ uids: ['1', '2'], platformName: 'ios' });
  await manager.start();
  expect(pushes.listen).toHaveBeenCalledTimes(1);
  for (const { uid, session } of appSpace.userSpaces) session.notificationCounter.register(() => Number(uid) * 10);
  expect(pushes.setBadgeNumber).toHaveBeenLastCalledWith(20);
  appSpace.switchUserSpace('1');
  expect(pushes.setBadgeNumber).toHaveBeenLastCalledWith(10);
});

const LINK = 'kyvapp://app';

test.each<[AppPushEvent, string | null]>([
  [{ provider: 'umeng', type: 'onActivityIntent', body: JSON.stringify({ extra: { open_link: LINK } }) }, LINK],
  [{ provider: 'umeng', type: 'onActivityIntent', extra: { open_link: LINK }, body: 'no JSON' }, null],
  [{ provider: 'umeng', type: 'launchApp', extra: { open_link: LINK } }, LINK],
  [{ provider: 'apple', type: 'openNotification', open_link: LINK }, LINK],
  [{ provider: 'apple', type: 'launchApp', extra: { open_link: LINK } }, null],
  [{ provider: 'other', type: 'launchApp', extra: { open_link: LINK } }, null],
])('the event %j brings the link %s', async (event, link) => {
  const { appSpace, send } = await started({ uids: [] });
  send(event);
  expect(appSpace.openLink).toBe(link);
});
