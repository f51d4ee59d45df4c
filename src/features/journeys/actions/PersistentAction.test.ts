/*
 * Checks that `PersistentAction` and the calendar keep the progress of a day right when a page
 * opens with outdated figures. Each test builds its own world with `openOldLink`, starts the
 * calendar and waits for `visited.isKnown` before it adds or looks. What counts in the end is the
 * server's own record, `planned`, next to what the action shows. Failures are injected as the
 * status of the next feedback request.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { sleep } from '../../../ground/async';
import { CalendarActions } from '../../calendar/CalendarActions';
import { Feedbacks } from '../../calendar/Feedbacks';
import { JourneyManager } from '../JourneyManager';
import { PersistentAction } from './PersistentAction';
import { visitOf } from './visitOf';

const water = { id: 'drink_water', scale: 'quantity', input_range: [250, 500] };

/** Somebody has drunk 1500 of 2000 ml today, and opens a link of this morning. */
async function openOldLink() {
  const { server, startApp, signIn } = await startWorld();
  const { uid, profile } = server.addPerson();
  // The server holds 1500, while the visit below is built with a progress of 0. That gap is what
  // makes the link old.
  const planned = server.calendar.plan(uid, water.id, undefined, { progress: 1500, target: 2000 });
  const session = await signIn(await startApp(), profile.mobile);
  const feedbacks = new Feedbacks(session);
  const journeyManager = new JourneyManager(session, feedbacks);
  const calendarActions = new CalendarActions(session, feedbacks);
  const onFailure = vi.fn();
  const visited = visitOf(calendarActions, water, { type: water.id, progress: 0, target: 2000 });
  const action = new PersistentAction(water, { journeyManager, visited, onFailure });
  // Both are stopped when the test ends, so that a running clock or calendar does not reach into
  // the next test.
  onTestFinished(() => {
    action.stop();
    calendarActions.stop();
  });
  return { server, planned, action, visited, calendarActions, journeyManager, onFailure };
}

test('an old link adds to what was done since, and takes nothing away', async () => {
  const { server, planned, action, visited, calendarActions } = await openOldLink();
  // Leaving before today's figures are in must not report the outdated 0. Water still has amounts
  // to offer here, so `leave` does not even pause.
  action.leave();
  calendarActions.start();
  await expect.poll(() => visited.isKnown).toBe(true);
  expect(action.progress).toBe(1500);
  // The glass goes on top of today's figure, 1500 + 250 = 1750, and not on the 0 of the link.
  action.add(250);
  await expect.poll(() => planned.progress).toBe(1750);
  expect(server.requestsTo('POST', /feedbacks$/)).toHaveLength(1);
});

test('of two glasses in quick succession none gets lost when the first report needs a second try', async () => {
  const { server, planned, action, visited, calendarActions } = await openOldLink();
  calendarActions.start();
  await expect.poll(() => visited.isKnown).toBe(true);
  // Only the next feedback request fails. The second glass is added without waiting for the first
  // report, so the retry and the second report have to come out in order: 1500 + 250 + 250 = 2000.
  server.next('POST', /feedbacks$/, { status: 503 });
  action.add(250);
  action.add(250);
  await expect
    .poll(() => server.feedbacks.of(calendarActions.session.uid).map(({ status }) => status))
    .toEqual(['closed', 'closed']);
  expect(planned.progress).toBe(2000);
});

test('a glass that the server refuses is taken back, also the last one, and can be added again', async () => {
  const { server, planned, action, visited, calendarActions, onFailure } = await openOldLink();
  calendarActions.start();
  await expect.poll(() => visited.isKnown).toBe(true);
  server.next('POST', /feedbacks$/, { status: 400 });
  // 1500 + 500 reaches the target, which takes the amounts away at once. The refusal has to bring
  // them back along with the 1500.
  action.add(500);
  expect(action.buttonState).toBe('finished');
  await expect.poll(() => onFailure.mock.calls.length).toBe(1);
  expect(action).toMatchObject({ progress: 1500, amounts: water.input_range });
  action.add(250);
  await expect.poll(() => planned.progress).toBe(1750);
  expect(action.progress).toBe(1750);
  expect(onFailure).toHaveBeenCalledTimes(1);
});

test('looking shows the progress and the target of today, and sends nothing', async () => {
  const { planned, action, visited, calendarActions, journeyManager } = await openOldLink();
  const reports = vi.spyOn(journeyManager, 'journeyAction');
  // Today's record changes on the server before the calendar starts, so both figures have to come
  // from there and not from the link.
  Object.assign(planned, { progress: 2400, target: 2200 });
  calendarActions.start();
  await expect.poll(() => visited.isKnown).toBe(true);
  expect(action).toMatchObject({ progress: 2400, target: 2200, buttonState: 'finished' });
  // A finished action has no amounts, so `leave` does pause and ask for a report; the report stops
  // because nothing was sent and nothing exceeds what is saved. The short sleep gives a call that
  // was merely put off the chance to show up.
  action.leave();
  await sleep(0);
  expect(reports).not.toHaveBeenCalled();
});
