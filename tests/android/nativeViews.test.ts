/*
 * Plays the native side of two views by sending their events by hand, and then looks at how the
 * app's script reacts: whether a chart claims a touch, and whether a failed PDF leads to a
 * message.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { expect, test } from 'vitest';

import { openSignedIn } from './AndroidApp';

test('a swipe on a chart is left to the page, unless it goes sideways', async () => {
  const app = await openSignedIn();
  await app.open('BloodPressureDetail');
  const { display } = app.phone;
  const plot = (await app.find('图表')).children[0]!;
  let timestamp = 0;
  function touch(type: string, pageX: number, pageY: number) {
    // Time moves on by 16 ms with each touch, so no two events share a moment.
    const finger = { identifier: 0, target: plot.tag, pageX, pageY, timestamp: (timestamp += 16) };
    display.tell(plot, type, { ...finger, touches: [finger], changedTouches: [finger] });
    return display.blocksScrolling;
  }

  expect(touch('topTouchStart', 200, 300)).toBe(false);
  // 1 dp across and 5 down, so the move counts as vertical.
  expect(touch('topTouchMove', 201, 305)).toBe(false);
  // Now 40 dp across from the start against 5 down: the chart takes the touch and keeps it.
  expect(touch('topTouchMove', 240, 305)).toBe(true);
});

test('a damaged PDF says that it cannot be opened', async () => {
  const app = await openSignedIn();
  const path = join(app.phone.storage.directory, 'half.pdf');
  writeFileSync(path, '%PDF');
  await app.open('PDFViewer', { path });
  // No PDF is read here, so the view's failure is announced by hand.
  app.phone.display.tell(
    app.views.find(({ kind }) => kind === 'RNPdfRendererView')!,
    'topError',
  );
  await app.find('无法打开');
});
