/*
 * Runs CalendarActions against the server of the test world: how days load and grow, what makes
 * them reload, which commands go out and when a change counts as done. The helper calendarOf signs
 * a person in and gives the calendar along with ways to read the requests that the server got.
 * Tests typically plan, delay or break something on the server, and then look at the days.
 */
import dayjs from 'dayjs';
import { afterEach, describe, expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { clock } from '../../ground/clock';
import { dateOf } from '../../ground/dates';
import { reasonOf } from '../../ground/requests';
import { CalendarActions } from './CalendarActions';
import { Feedbacks } from './Feedbacks';

/**
 * The pattern ends with the name, so that requests for a single action, with an id behind it, are
 * not counted.
 */
const ACTIONS = /user_actions$/;
const FEEDBACKS = /feedbacks$/;

afterEach(() => void vi.useRealTimers());

async function calendarOf() {
  const { server, startApp, signIn } = await startWorld();
  const { uid, profile } = server.addPerson();
  const session = await signIn(await startApp(), profile.mobile);
  const calendar = new CalendarActions(session, new Feedbacks(session));
  return {
    server,
    uid,
    calendar,
    /** Completes once the days are there, and the server can tell of changes. */
    async start() {
      calendar.start();
      // While there are no days this is 0, and afterwards it is the number of sockets, so 1 stands
      // for both conditions.
      await expect.poll(() => calendar.days.length && server.sockets.at(/journey_data_events/).length).toBe(1);
    },
    asked: () => server.requestsTo('GET', ACTIONS).map(({ query }) => [query.start_date, query.end_date]),
    sent: () => server.requestsTo('POST', FEEDBACKS).map(({ body }) => body),
  };
}

/**
 * The start of the week that lies so many weeks from this one; negative numbers go back.
 */
const sunday = (weeks: number) => dateOf(clock.dayjs().startOf('week').add(weeks, 'week'));
const dayAfter = (date: string, days = 1) => dateOf(dayjs(date).add(days, 'day'));

test('the days grow as somebody looks further, and what is there is not asked for again', async () => {
  const { calendar, start, asked } = await calendarOf();
  await start();
  // The second number is the total of requests so far, not those of this step.
  const look = async (weeks: number, requests: number) => {
    calendar.ensureData(dateOf(clock.dayjs().add(weeks, 'week')));
    await expect.poll(() => calendar.growth.progress).toBe('loaded');
    expect(asked().length).toBe(requests);
  };
  await look(0, 1);
  // A look needs the days from two weeks before the start of its week to three weeks after. For
  // week -1 that begins at sunday(-3), a week earlier than what is there.
  await look(-1, 2);
  await look(0, 2);
  await look(1, 3);
  expect(asked()).toEqual([
    [sunday(-2), sunday(3)],
    [sunday(-3), sunday(-2)],
    [dayAfter(sunday(3)), sunday(4)],
  ]);
  // From sunday(-3) to sunday(4) are seven weeks, 49 days, and with both ends 50. The day
  // sunday(-2) was in two answers but may appear only once.
  expect(calendar.days.map(({ date }) => date)).toEqual(Array.from({ length: 50 }, (_, day) => dayAfter(sunday(-3), day)));
  calendar.stop();
});

test('a reload that began before the days grew takes none of them away', async () => {
  const { server, calendar, start, uid, asked } = await calendarOf();
  await start();
  const reload = server.next('GET', ACTIONS, { hold: true });
  server.calendar.plan(uid, 'egg_supplement');
  // The reload must have been asked for before the days grow, so that its answer covers the
  // shorter range.
  await expect.poll(() => asked().length).toBe(2);
  calendar.ensureData(sunday(-1));
  await expect.poll(() => calendar.days[0]?.date).toBe(sunday(-3));
  // The late answer brings the planned action, but knows nothing of the week that was added
  // meanwhile.
  reload.release();
  await expect.poll(() => calendar.days.flatMap(({ actions }) => actions).length).toBe(1);
  expect(calendar.days[0]?.date).toBe(sunday(-3));
  calendar.stop();
});

test('changes announced one after another cause one reload', async () => {
  const { server, calendar, start, uid, asked } = await calendarOf();
  await start();
  for (const type of ['egg_supplement', 'VC_supplement', 'drink_water_2000']) server.calendar.plan(uid, type);
  await expect.poll(() => calendar.days.flatMap(({ actions }) => actions).length).toBe(3);
  // One request from the start and one for all three plans.
  expect(asked()).toHaveLength(2);
  calendar.stop();
});

test('at midnight the days come anew', async () => {
  const { server, calendar, start, asked } = await calendarOf();
  const moveTo = async (time: string) => {
    server.clock.set(time);
    await calendar.queryPlanScale(); // each answer tells the time
  };
  await moveTo('2026-03-04T23:59');
  await start();
  expect(asked()).toHaveLength(1);
  // Two minutes later it is another day, which is enough for a second request.
  await moveTo('2026-03-05T00:01');
  await expect.poll(() => asked().length).toBe(2);
  // Weeks later, today is none of the days that were there.
  await moveTo('2026-04-20T08:00');
  // The days from the start reach three weeks beyond the beginning of that week, to 22 March, so
  // 20 April has to be loaded.
  await expect.poll(() => calendar.days.some(({ date }) => date === clock.today)).toBe(true);
  calendar.stop();
});

test.each([
  [ACTIONS, { status: 503, times: 20 }],
  [/action_items$/, { status: 503, times: 20 }],
  [/action_items$/, { withoutLength: true }],
])('what did not load is asked for again: %s after %j', async (path, fault) => {
  const { server, calendar } = await calendarOf();
  server.next('GET', path, fault);
  // Only these two are faked: the waits between attempts can be skipped, while the date stays
  // real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  calendar.start();
  const hasAll = () => {
    // Each look moves the timers two seconds on, so that even twenty failures in a row are soon
    // over.
    vi.advanceTimersByTime(2000);
    return calendar.days.length > 0 && calendar.actionTerms?.egg_supplement !== undefined;
  };
  await expect.poll(hasAll).toBe(true);
  calendar.stop();
});

test('each command goes out as the server knows it, and ends when the days show it', async () => {
  const { calendar, start, uid, sent } = await calendarOf();
  await start();
  const target = `action:${uid}`;
  const command = (cmd: string, settings: object) => ({ target, content: { cmd, settings: { egg_supplement: settings } } });
  const run = (name: string, parameters: object) =>
    calendar.change(() => calendar.getActionCmd(name)('egg_supplement', parameters));
  const today = () => calendar.days.find(({ date }) => date === clock.today);

  await run('create_action', { create_params: { start_date: clock.today } });
  // Read without polling, since the change may not end before the days show it.
  expect(today()).toMatchObject({ status: 'unfinished', actions: [{ state: 'active' }] });
  await run('update_action_progress', { progress: 1 });
  expect(today()).toMatchObject({ status: 'done', actions: [{ state: 'done' }] });
  await calendar.change(() => calendar.remove({ id: '', type: 'egg_supplement' })); // as one that has left the calendar
  expect(today()).toMatchObject({ status: 'empty' });
  // This one name goes out as two commands, first the creation and then the progress.
  await run('create_and_update_actions', { progress: 1, create_params: { weeks: 1 } });
  await expect.poll(() => today()?.status).toBe('done');
  // The progress of 1 no longer reaches the new target of 2, so the day is open again.
  await run('update_action', { create_params: { target: 2 } });
  expect(today()?.status).toBe('unfinished');
  expect(sent()).toEqual([
    command('create_action', { start_date: clock.today }),
    command('update_action', { progress: 1 }),
    command('remove_action', { date: clock.today }),
    command('create_action', { weeks: 1 }),
    command('update_action', { progress: 1 }),
    command('update_action', { target: 2 }),
  ]);
  // A name that plain objects inherit is no command, so nothing more may be sent.
  await calendar.getActionCmd('constructor')('egg_supplement', {});
  expect(sent()).toHaveLength(6);
  calendar.stop();
});

test('an action whose day has passed is made up for, or deleted, at its address', async () => {
  const { server, calendar, start, uid } = await calendarOf();
  const yesterday = dateOf(clock.dayjs().subtract(1, 'day'));
  // The slash in the id would split the address if it went in as it is.
  const { id } = server.calendar.plan(uid, 'egg_supplement', yesterday, { id: 'of/yesterday' });
  await start();
  const day = () => calendar.days.find(({ date }) => date === yesterday);
  // The day has passed, so the action is expired, but the day still counts as unfinished.
  expect(day()).toMatchObject({ status: 'unfinished', actions: [{ state: 'expired' }] });
  await calendar.change(() => calendar.expiredFinish(id));
  expect(day()?.status).toBe('done');
  server.next('DELETE', /user_actions/, { hold: true }); // the days tell that it is gone
  await calendar.change(() => calendar.deleteAction(id));
  expect(day()?.status).toBe('empty');
  calendar.stop();
});

test('every change comes to an end that is told in plain words, and the next one works', async () => {
  const { server, calendar, start, uid } = await calendarOf();
  server.calendar.plan(uid, 'egg_supplement');
  await start();
  const isOpen = () => calendar.days.some(({ status }) => status === 'unfinished');
  // Gives undefined if the change went well, else the words that people would read.
  const checkIn = () => calendar.change(() => calendar.updateActionProgress('egg_supplement', { progress: 1 })).catch(reasonOf);

  server.next('POST', FEEDBACKS, { status: 400 });
  expect(await checkIn()).toBe('操作失败');

  // The command is accepted but never carried out, so that nothing but the end of patience can
  // finish the change.
  server.feedbacks.workMillis = Infinity;
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const ended = vi.fn();
  void checkIn().then(ended);
  await expect
    .poll(() => {
      vi.advanceTimersByTime(1000);
      // The calls with their arguments: one call, with the text for a timeout.
      return ended.mock.calls;
    })
    .toEqual([['超时']]);
  vi.useRealTimers();

  server.cutLine();
  expect(await checkIn()).toBe('网络异常，请重试');
  // None of the three failed attempts may have touched the action.
  expect(isOpen()).toBe(true);
  server.restoreLine();

  server.feedbacks.workMillis = 100;
  expect(await checkIn()).toBe(undefined);
  expect(isOpen()).toBe(false);
  calendar.stop();
});

test.each([
  ['the answer to it gets lost', { hold: true }],
  ['the news of it get lost', undefined],
])('a change that is carried out counts, though %s', async (_, fault) => {
  const { server, calendar, start, uid } = await calendarOf();
  server.calendar.plan(uid, 'egg_supplement');
  await start();
  // One of the two ways to learn of the outcome is cut off in each case, and the other has to be
  // enough.
  if (fault) server.next('POST', FEEDBACKS, fault);
  else server.sockets.at(/journey_data_events/).forEach((socket) => socket.freeze());
  await calendar.change(() => calendar.updateActionProgress('egg_supplement', { progress: 1 }));
  expect(calendar.days.some(({ status }) => status === 'unfinished')).toBe(false);
  calendar.stop();
});

test.each([
  ['all answers come', undefined],
  ['the first answer gets lost', { hold: true }],
])('a check-in of two commands counts only once the slow second one is carried out, when %s', async (_, fault) => {
  const { server, calendar, start, uid } = await calendarOf();
  await start();
  if (fault) server.next('POST', FEEDBACKS, fault);
  // The work takes 400 milliseconds until the person has a second feedback, and 2000 from then on,
  // so the first command is quick and the second slow.
  vi.spyOn(server.feedbacks, 'workMillis', 'get').mockImplementation(() => (server.feedbacks.of(uid)[1] ? 2000 : 400));
  await calendar.change(() => calendar.createAndUpdateAction('egg_supplement', { progress: 1 }));
  // Had the change ended with the first command, the action would exist but not be done yet.
  expect(calendar.days.find(({ date }) => date === clock.today)?.status).toBe('done');
  calendar.stop();
});

test('news of something else do not confirm a change', async () => {
  const { server, calendar, start, uid } = await calendarOf();
  await start();
  // Two seconds leave time for the news of the plan to arrive before the check-in is carried out.
  server.feedbacks.workMillis = 2000;
  const ended = vi.fn();
  const change = calendar.change(() => calendar.updateActionProgress('egg_supplement', { progress: 1 })).then(ended);
  server.calendar.plan(uid, 'egg_supplement');
  // Once the day shows the planned action, its news has been handled, and the change must still be
  // waiting.
  await expect.poll(() => calendar.days.some(({ status }) => status === 'unfinished')).toBe(true);
  expect(ended).not.toHaveBeenCalled();
  await change;
  expect(calendar.days.some(({ status }) => status === 'done')).toBe(true);
  calendar.stop();
});

describe.each([
  ['never closes a command', undefined],
  ['forgets each command', { status: 404, times: Infinity }],
])('with a server that %s', (_, fault) => {
  test('a change is done when the days show it after its news, or after a long silence', async () => {
    const { server, calendar, start, uid } = await calendarOf();
    await start();
    server.isTerse = true;
    // Matches requests for one feedback by its id, not the sending of commands.
    if (fault) server.next('GET', /feedbacks\/.+/, fault);
    const run = (name: string, parameters: object) =>
      calendar.change(() => calendar.getActionCmd(name)('egg_supplement', parameters));
    const today = () => calendar.days.find(({ date }) => date === clock.today)?.status;

    await run('create_and_update_actions', { progress: 1, create_params: { start_date: clock.today } });
    expect(today()).toBe('done');
    await run('update_action', { create_params: { target: 2 } });
    expect(today()).toBe('unfinished');
    await run('update_action', { create_params: { result: 'fine' } }); // of which the days say nothing
    await calendar.change(() => calendar.remove({ id: '', type: 'egg_supplement' }));
    expect(today()).toBe('empty');

    // News of something else are none of it.
    server.feedbacks.workMillis = Infinity;
    // The work never ends, so the plan made on the server during these three seconds must not be
    // taken for the outcome.
    const change = calendar.command('update_action', 'egg_supplement', { progress: 1 }, { patienceMillis: 3000 });
    server.calendar.plan(uid, 'egg_supplement');
    await expect(change).rejects.toThrow('超时');

    server.feedbacks.workMillis = 100;
    // From here on no news arrive. The work is done after 100 milliseconds, well within the
    // patience of one second, so this command must resolve where the one before was rejected.
    server.sockets.at(/journey_data_events/).forEach((socket) => socket.freeze());
    await calendar.command('update_action', 'egg_supplement', { progress: 1 }, { patienceMillis: 1000 });
    calendar.stop();
  });
});
