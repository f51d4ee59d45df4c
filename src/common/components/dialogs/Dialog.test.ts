import { expect, test } from 'vitest';

import type { Alert } from '../../../platform/alert';
import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import { dismissOverlays } from '../../../platform/overlays';
import { installPhone } from '../../../platform/phone';
import { Dialog } from './Dialog';

test('a question completes with the key of the pressed button, whatever its label', async () => {
  let shown: Parameters<Alert['show']>[0] | undefined;
  installPhone(createMemoryPhone({ alert: { show: (alert) => void (shown = alert) } }).phone);
  const press = (text: string) => shown?.buttons.find((button) => button.text === text)?.onPress?.();

  const plain = Dialog.confirm();
  expect(shown).toMatchObject({ buttons: [{ text: '取消' }, { text: '确认' }] });
  press('取消');
  expect(await plain).toBe('cancel');

  const labelled = Dialog.confirm({ title: '删除？', cancelText: '保留', confirmText: '删除' });
  press('删除');
  expect(await labelled).toBe('confirm');

  const told = Dialog.alert({ message: '保存失败' });
  expect(shown?.buttons).toHaveLength(1);
  press('确认');
  expect(await told).toBe('confirm');
});

test('a question ends without an answer when the account that was asked has gone', async () => {
  let shown: Parameters<Alert['show']>[0] | undefined;
  installPhone(createMemoryPhone({ alert: { show: (alert) => void (shown = alert) } }).phone);
  const question = Dialog.confirm({ title: '退出登录' });
  dismissOverlays();
  expect(shown?.withdrawal?.aborted).toBe(true);
  expect(await question).toBeUndefined();
});
