import { afterEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { CalendarActions } from '../../calendar/CalendarActions';
import { NextTest } from './NextTest';

afterEach(() => void vi.useRealTimers());

test('the next test is found beyond the days of the calendar, and forgotten when it is cancelled', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-03-06T10:00') });
  const { server, startApp, signIn } = await startWorld();
  const { uid, profile } = server.addPerson();
  const soon = server.calendar.plan(uid, 'morning_basic_urinalysis', '2024-03-08');
  const later = server.calendar.plan(uid, 'random_office_health_urinalysis', '2024-04-02');
  server.calendar.plan(uid, 'drink_water_2000', '2024-03-07');
  const calendar = new CalendarActions(await signIn(await startApp(), profile.mobile));
  const asked = () => server.requestsTo('GET', /user_actions$/).map(({ query }) => `${query.start_date} ${query.end_date}`);
  calendar.start();
  await expect.poll(() => calendar.days.length).toBe(36);
  await expect.poll(() => server.sockets.at(/journey_data_events/).length).toBe(1);
  const next = new NextTest(calendar);
  const stop = next.start();
  expect(next.date).toBe('2024-03-08');
  expect(asked()).toEqual(['2024-02-18 2024-03-24']);

  server.calendar.complete(uid, soon);
  await expect.poll(() => next.date).toBe('2024-04-02');
  expect(asked().slice(1)).toEqual(['2024-02-18 2024-03-24', '2024-03-24 2024-04-05']);

  server.next('GET', /user_actions$/, { status: 503, times: 4, only: { query: { start_date: '2024-03-24' } } });
  server.calendar.plan(uid, 'drink_water_2000', '2024-03-07');
  await expect.poll(() => asked().length).toBe(8);
  expect(next.date).toBe('2024-04-02');
  // Nobody hears of this: the phone finds out when its line is back.
  server.sockets.drop();
  server.calendar.cancel(uid, later);
  await expect.poll(() => next.date).toBe(null);
  stop();
  calendar.stop();
});
