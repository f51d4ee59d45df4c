/*
 * Follows one planned test after another through a real calendar and a simulated server. First the
 * calendar itself holds the next test, then a search beyond its last day has to find one, then
 * that search fails, and at last the test is cancelled while the line is down. The list of
 * requests shows when a search took place.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { dateOf } from '../../../ground/dates';
import { CalendarActions } from '../../calendar/CalendarActions';
import { Feedbacks } from '../../calendar/Feedbacks';
import { NextTest } from './NextTest';

/**
 * Counts from the start of this week, so -14 is two weeks before it and 9 lies in the next week.
 */
const date = (daysAfterSunday: number) => dateOf(dayjs().startOf('week').add(daysAfterSunday, 'day'));

test('the next test is found beyond the days of the calendar, and forgotten when it is cancelled', async () => {
  const { server, startApp, signIn } = await startWorld();
  const { uid, profile } = server.addPerson();
  const soon = server.calendar.plan(uid, 'morning_basic_urinalysis', date(9));
  const later = server.calendar.plan(uid, 'random_office_health_urinalysis', date(27));
  // Earlier than both tests, but no urinalysis, so it must not be taken for the next one.
  server.calendar.plan(uid, 'drink_water_2000', date(8));
  const session = await signIn(await startApp(), profile.mobile);
  const calendar = new CalendarActions(session, new Feedbacks(session));
  const asked = () => server.requestsTo('GET', /user_actions$/).map(({ query }) => `${query.start_date} ${query.end_date}`);
  // From -14 to 21 with both ends, which makes the 36 days awaited below.
  const held = `${date(-14)} ${date(21)}`;
  calendar.start();
  await expect.poll(() => calendar.days.length).toBe(36);
  // The changes below are announced over this socket, so it has to be open before the first of
  // them.
  await expect.poll(() => server.sockets.at(/journey_data_events/).length).toBe(1);
  const next = new NextTest(calendar);
  const stop = next.start();
  expect(next.date).toBe(date(9));
  // No second request, since the calendar already holds a test on day 9.
  expect(asked()).toEqual([held]);

  server.calendar.complete(uid, soon);
  await expect.poll(() => next.date).toBe(date(27));
  // After the completion the calendar loads anew, and the search goes on from its last day, day
  // 21, to 30 days from today.
  expect(asked().slice(1)).toEqual([held, `${date(21)} ${dateOf(dayjs().add(30, 'day'))}`]);

  server.next('GET', /user_actions$/, { status: 503, times: 4, only: { query: { start_date: date(21) } } });
  server.calendar.plan(uid, 'drink_water_2000', date(8));
  // Three requests from before, one for the reloaded calendar and four failed attempts of the
  // search make eight.
  await expect.poll(() => asked().length).toBe(8);
  // A failed search keeps the day that was found earlier.
  expect(next.date).toBe(date(27));
  // Nobody hears of this: the phone finds out when its line is back.
  server.sockets.drop();
  server.calendar.cancel(uid, later);
  await expect.poll(() => next.date).toBe(null);
  stop();
  calendar.stop();
});
