/*
 * Checks the shared `clock` and `stopwatch` against a faked phone clock, which the tests move by
 * hand while `learn` plays the server's answers. The same `clock` serves all the tests here, so
 * its lead carries over, and those that depend on it begin with `setBoth`. The day is watched
 * through a MobX reaction, since the midnight timer runs only while somebody observes it.
 */
import { reaction } from 'mobx';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import type { AppLife } from '../platform/appLife';
import { phone } from '../platform/phone';
import { clock, stopwatch } from './clock';

beforeEach(() => {
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

const httpDate = (time: string) => new Date(time).toUTCString();

/** Sets the phone's clock, and lets the server's show the same. */
function setBoth(time: string) {
  vi.setSystemTime(new Date(time));
  clock.learn(httpDate(time), 0);
}

test("the time is the server's, however wrong the phone's clock and slow the line", () => {
  setBoth('2024-01-01T12:00:00');
  // At 300 ms into the second the lead may lie between -300 and 1700, so 0 stays.
  vi.setSystemTime(new Date('2024-01-01T12:00:00.300'));
  clock.learn(httpDate('2024-01-01T12:00:00'), 0);
  expect(clock.now()).toBe(Date.now());

  vi.setSystemTime(new Date('2024-01-02T15:00:00'));
  clock.learn(httpDate('2024-01-01T12:00:07'), 500);
  expect(clock.now()).toBe(+new Date('2024-01-01T12:00:07'));
  vi.advanceTimersByTime(14_000);
  // Written at some time in a wait of 14 s, this answer allows 12:00:08 to 12:00:24. The clock
  // says 12:00:21, so nothing moves.
  clock.learn(httpDate('2024-01-01T12:00:08'), 14_000);
  // Neither can be parsed, and comparisons with NaN are false, so the lead stays.
  clock.learn(null, 0);
  clock.learn('soon', 0);
  expect(clock.now()).toBe(+new Date('2024-01-01T12:00:21'));
});

test('who observes the day hears of midnight, however it comes', () => {
  let setState: Parameters<AppLife['onStateChange']>[0] = () => {};
  // Must come before the reaction, whose first look at the day makes the clock subscribe.
  vi.spyOn(phone.appLife, 'onStateChange').mockImplementation((listener) => ((setState = listener), () => {}));
  setBoth('2024-03-05T22:30:00');
  const days: string[] = [];
  onTestFinished(reaction(() => clock.today, (day) => days.push(day))); // prettier-ignore

  vi.advanceTimersByTime(5_399_000);
  expect(days).toEqual([]);
  vi.advanceTimersByTime(1000);
  expect(days).toEqual(['2024-03-06']);
  vi.advanceTimersByTime(24 * 3_600_000);
  expect(days.slice(1)).toEqual(['2024-03-07']);

  // A phone that sleeps runs no timers.
  vi.setSystemTime(new Date('2024-03-09T07:00:00'));
  expect(clock.today).toBe('2024-03-09');
  setState('active');
  expect(days.slice(2)).toEqual(['2024-03-09']);

  // Puts the clock back to one second before a midnight, which then comes a second time.
  clock.learn(httpDate('2024-03-08T23:59:59'), 0);
  expect(days.slice(3)).toEqual(['2024-03-08']);
  vi.advanceTimersByTime(1000);
  expect(days.slice(4)).toEqual(['2024-03-09']);
});

test('how long something takes does not depend on what the clocks are set to', () => {
  const passed = stopwatch();
  vi.advanceTimersByTime(1000);
  clock.learn(httpDate('2024-03-05T07:00:00'), 0);
  expect(passed()).toBe(1000);
  // This is before the start, so the stopwatch begins again from here.
  vi.setSystemTime(Date.now() - 3_600_000);
  expect(passed()).toBe(0);
  vi.advanceTimersByTime(500);
  expect(passed()).toBe(500);
});
