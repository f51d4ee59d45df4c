import { gzipSync } from 'node:zlib';

import { chromium, type BrowserContext, type Page } from '@playwright/test';

import { startSimulator, type Simulator } from '../simulator/startSimulator';

const RUNS = 9;
const SLOWDOWN = 4;
const DEMO = '13800138000';

/** Taps an element over and over, and notes when the tap first has an effect. */
interface Probe {
  tap: string;
  effect: string;
}

const emptyApp: Probe = { tap: '[role=tablist] a:last-child, a[href*=Settings], [aria-label*=Settings]', effect: 'settings' };

async function open(context: BrowserContext, url: string, probe: Probe) {
  const page = await context.newPage();
  const scripts: Promise<number>[] = [];
  page.on('response', (response) => {
    if (new URL(response.url()).pathname.endsWith('.js')) scripts.push(response.body().then((body) => gzipSync(body).length));
  });
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.addInitScript(tapUntilItReacts, probe);
  await page.goto(url);
  await page.waitForFunction(() => 'reactedAfter' in window, undefined, { timeout: 60_000 });
  const millis = await page.evaluate(() => (window as unknown as { reactedAfter: number }).reactedAfter);
  const bytes = (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0);
  await page.close();
  return { millis, bytes };
}

function tapUntilItReacts({ tap, effect }: Probe) {
  const timer = setInterval(() => {
    const target = document.querySelector<HTMLElement>(tap);
    const isCovered = document.getElementById('splash');
    if (!target || isCovered) return;
    target.click();
    requestAnimationFrame(() => {
      if (!document.querySelector(effect)) return;
      clearInterval(timer);
      Object.assign(window, { reactedAfter: performance.now() });
    });
  }, 10);
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;
