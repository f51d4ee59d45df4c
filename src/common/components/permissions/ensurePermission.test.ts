/*
 * Plays each permission state through `ensurePermission` on a phone in memory. The faked
 * permissions, alert and links write what happens into `seen`, and `ask` returns the result
 * followed by those entries. One comparison thus checks the answer, the order of events and that
 * nothing else was recorded.
 */
import { expect, test } from 'vitest';

import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import type { PermissionState } from '../../../platform/permissions';
import { installPhone } from '../../../platform/phone';
import { ensurePermission } from './ensurePermission';

const texts = { unavailable: 'No camera', blocked: { android: 'See settings', ios: 'See privacy' } };

interface Situation {
  state: PermissionState;
  /** What the person answers to the phone's own question. */
  answer?: PermissionState;
  platformName?: 'android' | 'ios';
  /** The button that is pressed in the app's dialog. */
  press?: string;
}

async function ask({ state, answer, platformName = 'android', press }: Situation) {
  const seen: string[] = [];
  const { phone } = createMemoryPhone({
    platformName,
    permissions: {
      check: async () => state,
      async request() {
        seen.push('the phone asks');
        // Reached from the state "denied" alone, so those rows have to bring an `answer`.
        return answer!;
      },
    },
    alert: {
      show({ title, message, buttons }) {
        // An absent title is dropped: the iOS dialog reads "See privacy|好的", the Android one has
        // four pieces.
        seen.push([title, message, ...buttons.map(({ text }) => text)].filter(Boolean).join('|'));
        // A row that leads to a dialog needs a `press` that equals one of its labels; otherwise
        // nothing is found and this throws.
        buttons.find(({ text }) => text === press)!.onPress!();
      },
    },
    links: { canOpen: async () => true, open: async () => {}, openAppSettings: async () => void seen.push('settings') },
  });
  installPhone(phone);
  // The elements are evaluated from left to right, so `seen` is spread only after the wait, when
  // it is full.
  return [await ensurePermission('camera', texts), ...seen];
}

test.each<[Situation, ...unknown[]]>([
  [{ state: 'granted' }, true],
  [{ state: 'limited' }, false],
  [{ state: 'denied', answer: 'granted' }, true, 'the phone asks'],
  [{ state: 'denied', answer: 'blocked' }, false, 'the phone asks'],
  [{ state: 'unavailable', press: '好的' }, false, 'No camera|好的'],
  [{ state: 'blocked', press: '取消' }, false, '权限申请|See settings|取消|设置'],
  [{ state: 'blocked', press: '设置' }, false, '权限申请|See settings|取消|设置', 'settings'],
  [{ state: 'blocked', press: '好的', platformName: 'ios' }, false, 'See privacy|好的'],
])('%o', async (situation, ...expected) => {
  expect(await ask(situation)).toEqual(expected);
});
