/*
 * Runs the manager against the test world's server, from the sign-in to the commands that arrive
 * there. The first test follows a plan through a change, its end and a new start, and compares
 * what was sent in that order. The second checks the two ways out of waiting: the timeout and the
 * end of the session.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { Feedbacks } from './Feedbacks';
import { UrinePlanManager } from './UrinePlanManager';

afterEach(() => void vi.useRealTimers());

async function planOf() {
  const { server, startApp, signIn } = await startWorld();
  const { uid, profile } = server.addPerson();
  server.urinePlans.make(uid);
  const session = await signIn(await startApp(), profile.mobile);
  const manager = new UrinePlanManager(session, new Feedbacks(session));
  // The constructor has already begun to load the note, so the tests start from a settled one.
  await expect.poll(() => manager.state).toBe('loaded');
  const types = () => manager.urinePlan?.entries.map(({ type }) => type);
  return { server, uid, session, manager, types };
}

test('a plan is made, changed and ended as the server knows it, and the note shows it', async () => {
  const { server, uid, manager, types } = await planOf();
  await manager.updateUrinePlan({ notify_enabled: false });
  expect(manager.urinePlan?.entries[1]?.json).toMatchObject({ notify_enabled: false });
  await manager.cancelUrinePlanNote();
  expect(types()).toEqual(['CoverTipsEntry']);
  expect(server.calendar.of(uid)).toEqual([]);
  await manager.makeUrinePlanNote('a7');
  expect(types()).toContain('GeneralRiskManagementPeriodStateEntry');
  expect(server.requestsTo('POST', /feedbacks$/).map(({ body }) => body)).toEqual(
    [
      { cmd: 'update_settings', settings: { notify_enabled: false } },
      { cmd: 'cancel_plan' },
      { cmd: 'make_plan', qnr_id: 'a7' },
    ].map((content) => ({ target: `general_risk_mgr:${uid}`, content })),
  );
});

test('nobody waits for good, and after the sign-out nothing is asked any more', async () => {
  const { server, session, manager } = await planOf();
  // No command is ever finished now, so only patience or the sign-out can end the waiting.
  server.feedbacks.workMillis = Infinity;
  const looks = () => server.requestsTo('GET', /feedbacks\/.+/).length;
  // Other timers stay real, because requests to the server still need real time to be answered.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const afterAWhile = (read: () => unknown) =>
    expect.poll(async () => {
      await vi.advanceTimersByTimeAsync(500);
      return read();
    });
  let outcome = '';
  manager.updateUrinePlan({ notify_enabled: false }).catch((error: Error) => (outcome = error.message));
  await afterAWhile(() => outcome).toBe('超时');

  void manager.cancelUrinePlanNote();
  const before = looks();
  // Proves that the manager is asking repeatedly; otherwise the standstill checked below would
  // mean nothing.
  await afterAWhile(looks).toBeGreaterThan(before);
  await session.destroy();
  const passHalfASecond = async () => {
    await vi.advanceTimersByTimeAsync(500);
    await fetch(server.url); // by then, what was asked before has arrived
  };
  // Lets requests already under way arrive before the count is taken.
  await passHalfASecond();
  const atTheEnd = looks();
  for (let times = 0; times < 5; times++) await passHalfASecond();
  expect(looks()).toBe(atTheEnd);
});
