/*
 * Moves one chart by drag, button, tap and arrow key, and reads the outcome from its
 * aria-valuetext and from the line that names the shown period.
 */
import { expect, test } from './fixtures';

test('a chart opens on the newest reading, follows the finger, and tells which reading is picked', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openKit();
  const chart = page.getByRole('slider', { name: '图表' }).first();
  const period = page.getByText(/^\d+年\d+月\d+日至/).last();
  const isPicked = (daysAgo: number, time = '') => {
    const day = new Date();
    day.setDate(day.getDate() - daysAgo);
    const text = `${day.getMonth() + 1}月${day.getDate()}日 ${time}`;
    // Only the beginning has to match, so without `time` a reading of that day at whatever hour
    // will do.
    return expect(chart).toHaveAttribute('aria-valuetext', new RegExp(`^${text}`));
  };
  await isPicked(1, '21:00');
  const newest = await period.textContent();

  await chart.scrollIntoViewIfNeeded();
  const { x, y, width } = (await chart.boundingBox())!;
  await page.mouse.move(x + 50, y + 100);
  await page.mouse.down();
  await page.mouse.move(x + 50 + (3 * width) / 7, y + 104, { steps: 6 });
  await page.mouse.up();
  await expect(period).not.toHaveText(newest!);

  await page.getByRole('button', { name: '后一段时间' }).last().click();
  await expect(period).toHaveText(newest!);
  // Seven days share the width, so a fourteenth of it is the middle of the first column, seven
  // days ago.
  await chart.click({ position: { x: width / 14, y: 50 } });
  await isPicked(7);
  await chart.press('ArrowLeft');
  await chart.press('ArrowLeft');
  await isPicked(8);
});
