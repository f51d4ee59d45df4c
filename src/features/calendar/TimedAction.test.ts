/*
 * Plays a save that answers false although the time did reach the server. Progress starts at 100
 * of 600 and 500 is added; once the action comes back with 600, the clock must show 600, not 1100.
 */
import { observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';

import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { anyActionTerm } from './ActionTerm';
import { TimedAction } from './TimedAction';
import type { VisitedAction } from './VisitedAction';

test('time that seemed refused, but arrives late, counts once', async () => {
  installPhone(createMemoryPhone().phone);
  const action = { id: 'a', type: 'walk', state: 'active', progress: 100, target: 600 };
  const visited = observable({ action }, {}, { deep: false });
  const timed = new TimedAction({
    visited: visited as object as VisitedAction,
    term: anyActionTerm({ id: 'walk' })!,
    onEnd() {},
  });
  timed.clock.add(500);
  await timed.save(() => Promise.resolve(false));
  expect(timed.buttonState).toBe('paused');
  // The observable is shallow, so only replacing the whole action is noticed, not a change inside
  // it.
  runInAction(() => (visited.action = { ...action, progress: 600 }));
  expect([timed.clock.progress, timed.buttonState]).toEqual([600, 'reached']);
  timed.clock.stop();
});
