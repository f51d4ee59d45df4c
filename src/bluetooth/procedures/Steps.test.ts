import { expect, test, vi } from 'vitest';

import { Latch } from '../../ground/async';
import { NotProgressingError, Steps } from './Steps';

test('after the end no step succeeds or begins, and a late connection is closed', async () => {
  const steps = new Steps();
  expect(await steps.run(async () => 1)).toBe(1);
  await expect(steps.run(() => Promise.reject(new Error('no')))).rejects.toThrow('no');

  const held = new Latch<{ disconnect(): void }>();
  const connecting = steps.connect({ connect: () => held.waitForFree() });
  const finishing = steps.run(async () => 'just in time?');
  const failing = steps.run(() => Promise.reject(new Error('because it was left')));
  steps.stop();
  for (const left of [connecting, finishing, failing]) await expect(left).rejects.toThrow(NotProgressingError);

  const disconnect = vi.fn();
  held.free({ disconnect });
  await vi.waitFor(() => expect(disconnect).toHaveBeenCalledOnce());
  const step = vi.fn();
  await expect(steps.run(step)).rejects.toThrow(NotProgressingError);
  const discovery = { scan: step, waitForPeripheral: step };
  await expect(steps.find(discovery as never, () => true, '')).rejects.toThrow(NotProgressingError);
  expect(step).not.toHaveBeenCalled();
});
