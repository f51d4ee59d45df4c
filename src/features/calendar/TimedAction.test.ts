import { expect, test } from 'vitest';

import { clock } from '../../ground/clock';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { anyActionTerm } from './ActionTerm';
import type { CalendarActions } from './CalendarActions';
import { TimedAction } from './TimedAction';

test('time that seemed refused, but arrives late, counts once', async () => {
  installPhone(createMemoryPhone().phone);
  const action = { id: 'a', type: 'walk', state: 'active', progress: 100, target: 600 };
  const calendarActions = { session: {} } as CalendarActions;
  const timed = new TimedAction({ action, term: anyActionTerm({ id: 'walk' })!, calendarActions, onEnd() {} });
  timed.clock.add(500);
  await timed.save(() => Promise.resolve(false));
  expect(timed.buttonState).toBe('paused');
  timed.clock.learn(600, clock.today);
  expect([timed.clock.progress, timed.buttonState]).toEqual([600, 'reached']);
  timed.clock.stop();
});
