/*
 * Drives `exitOnSecondBack` with a fake clock and a back button whose subscribers are kept in a
 * set. Calling the function stands for gaining focus, and `blur`, which it returns, for losing it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { BackHandler } from '../../../platform/backButton';
import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import { installPhone } from '../../../platform/phone';
import { exitOnSecondBack } from './exitOnSecondBack';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function focusedScreen() {
  const handlers = new Set<BackHandler>();
  const exit = vi.fn();
  const { phone, shown } = createMemoryPhone({
    appLife: { state: 'active', onStateChange: () => () => {}, exit },
    backButton: {
      subscribe(handler) {
        handlers.add(handler);
        return () => void handlers.delete(handler);
      },
    },
  });
  installPhone(phone);
  // `pressBack` gives each subscriber's reply: `[true]` when the press was taken, `[]` when nobody
  // listens.
  return { exit, toasts: shown.toasts, blur: exitOnSecondBack(), pressBack: () => [...handlers].map((handler) => handler()) };
}

test('two presses of the back button within two seconds leave the app', () => {
  const { exit, toasts, pressBack } = focusedScreen();
  expect(pressBack()).toEqual([true]);
  // 2100 ms outlast the 2000 ms window, so the next press counts as a first one and shows the
  // toast again. The 1900 ms further down stay within the window, so the third press exits.
  vi.advanceTimersByTime(2100);
  pressBack();
  expect(toasts).toEqual(['再按一次退出应用', '再按一次退出应用']);
  expect(exit).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1900);
  expect(pressBack()).toEqual([true]);
  expect(exit).toHaveBeenCalledOnce();
});

test('a screen that is no longer focused leaves the back button alone, and starts afresh when it comes back', () => {
  const { exit, pressBack, blur } = focusedScreen();
  pressBack();
  blur();
  expect(pressBack()).toEqual([]);
  // No time has passed since the press before the blur. Were its timer still to count, the next
  // press would leave the app.
  exitOnSecondBack();
  pressBack();
  expect(exit).not.toHaveBeenCalled();
});
