import { afterEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { CalendarActions } from './CalendarActions';

afterEach(() => void vi.useRealTimers());

test.each([/user_actions$/, /action_items$/])('what did not load is asked for again: %s', async (path) => {
  const { server, startApp, signIn } = await startWorld();
  const calendar = new CalendarActions(await signIn(await startApp(), server.demo.profile.mobile));
  server.next('GET', path, { status: 503, times: 4 });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  calendar.start();
  const hasAll = () => {
    vi.advanceTimersByTime(2000);
    return calendar.days.length > 0 && calendar.actionTerms !== null;
  };
  await expect.poll(hasAll).toBe(true);
  calendar.stop();
});
