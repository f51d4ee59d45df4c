/*
 * Checks that the time limit of a download counts from the last bytes and not from the start.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { fetchFile } from './fetchFile';
import { NetworkError } from './http';

test('a download may be slow, but fails once it stands still', async () => {
  let line!: ReadableStreamDefaultController<Uint8Array>;
  vi.stubGlobal('fetch', async (_: string, { signal }: { signal: AbortSignal }) => {
    signal.addEventListener('abort', () => line.error(signal.reason));
    return new Response(new ReadableStream({ start: (controller) => void (line = controller) }));
  });
  // `setImmediate` stays real, because the loop below needs it.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());

  const onFailure = vi.fn();
  void fetchFile('https://storage/picture').catch(onFailure);
  // Three waits of 50 seconds make 150, well over the limit of 60, yet no single one reaches it.
  for (let piece = 0; piece < 3; piece++) {
    await vi.advanceTimersByTimeAsync(50_000);
    line.enqueue(new Uint8Array(1));
    // Lets the stream deliver the piece and restart the timer before the clock moves on.
    await new Promise(setImmediate);
  }
  expect(onFailure).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(60_000);
  await expect.poll(() => onFailure).toHaveBeenCalledWith(expect.any(NetworkError));
});
