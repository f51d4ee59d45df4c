/*
 * Measures how soon the app reacts after a cold start, compared with an empty app served in the
 * same way. Two simulators run side by side, and one browser opens them in turn, with one context
 * that stays signed out and one that is signed in before the first round. In each cold start a
 * script inside the page taps until the tap has an effect, then reports the time through the
 * console. The medians are printed beside their goals; missing a goal does not make the run fail.
 */
import { gzipSync } from 'node:zlib';

import { chromium, type BrowserContext } from '@playwright/test';

import type { Fault } from '../simulator/server/Faults';
import { startSimulator } from '../simulator/startSimulator';
import { DEMO } from '../simulator/world/addDemoAccount';
import { App } from '../tests/App';

/**
 * An odd number gives the median one true middle: the 13th of 25 sorted values.
 */
const RUNS = 25;
const SLOWDOWN = 4;
/**
 * Serves both as the delay put on each answer and as the divisor that turns the extra time into a
 * number of answers.
 */
const ANSWER_MS = 300;
/**
 * `tapUntilTaken` runs in the browser and cannot see this constant, so it spells the same words
 * out. The two must stay alike, or `open` waits in vain.
 */
const TAKEN = 'taken after ';

/** What is tapped, over and over, and what shows once a tap has been taken. */
interface Probe {
  tap: string;
  effect: string;
}

const emptyApp: Probe = { tap: 'a[href$="Settings"]', effect: 'a[href$="Settings"][aria-selected="true"]' };
const signIn: Probe = { tap: '[role="checkbox"]', effect: '[role="checkbox"][aria-checked="true"]' };
const tabs: Probe = { tap: '[role="tab"]:nth-child(4)', effect: '[role="tab"]:nth-child(4)[aria-selected="true"]' };

/** Opens the app from nothing, and tells when it first reacted and how much script that took. */
async function open(context: BrowserContext, url: string, probe: Probe) {
  const page = await context.newPage();
  // Holds promises, since a body arrives after its response is announced. They are awaited only
  // once the tap has been taken, so compressing the last ones does not hold up the measurement.
  const scripts: Promise<number>[] = [];
  page.on('response', (response) => {
    if (response.url().includes('.js')) scripts.push(response.body().then((body) => gzipSync(body, { level: 9 }).length));
  });
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.enable');
  // The signed-in context is used again in every round; without this, later rounds could take
  // scripts from the cache and would no longer be cold.
  await devtools.send('Network.setCacheDisabled', { cacheDisabled: true });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  // Runs before the page's own scripts. Playwright sends the function as text, so it can use only
  // its argument and what the browser offers.
  await page.addInitScript(tapUntilTaken, probe);
  // Listening starts before the navigation, so that a quick report cannot slip by.
  const taken = page.waitForEvent('console', (message) => message.text().startsWith(TAKEN));
  await page.goto(url);
  const millis = Number((await taken).text().slice(TAKEN.length));
  const bytes = (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0);
  await page.close();
  return { millis, bytes };
}

function tapUntilTaken({ tap, effect }: Probe) {
  const { log } = console; // the app silences it
  // Taps about once a frame, but not while the splash screen is there. Taps that come before the
  // app listens have no effect, so the first one that works marks the moment, to within some 16
  // ms.
  const timer = setInterval(() => {
    if (!document.getElementById('splash')) document.querySelector<HTMLElement>(tap)?.click();
  }, 16);
  const observer = new MutationObserver(() => {
    if (!document.querySelector(effect)) return;
    clearInterval(timer);
    observer.disconnect();
    log(`taken after ${performance.now()}`);
  });
  // Attributes must be watched too: what the probes wait for is a change of `aria-selected` or
  // `aria-checked`, which adds no element.
  observer.observe(document, { subtree: true, childList: true, attributes: true });
}

/** How long the home takes to show its content, on a processor as it is. */
async function openHome(context: BrowserContext, url: string) {
  const page = await context.newPage();
  const start = performance.now();
  await page.goto(url);
  await page.getByText('立即检测').waitFor();
  const millis = performance.now() - start;
  await page.close();
  return millis;
}

/**
 * Sorts a copy, so the order of the caller's values stays. With an even count it takes the upper
 * of the two middle values.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

async function main() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const phone = { viewport: { width: 375, height: 812 } };
  const app = await startSimulator({ travelMillis: 0 });
  const empty = await startSimulator({ appDirectory: '.cache/empty' });
  const fresh = await browser.newContext(phone);
  const signedIn = await browser.newContext(phone);

  // Signs in once; later pages of this context find the account in its storage.
  const page = await signedIn.newPage();
  const person = new App(page, app);
  await person.open();
  await person.signIn(DEMO);
  await page.close();

  /** Meanwhile something is wrong with every answer. */
  async function during<Result>(fault: Fault, work: () => Promise<Result>) {
    const { release } = app.next('GET', /^/, { ...fault, times: Infinity });
    // Lifts the fault even if the work fails, so that it cannot spoil the measurements after it.
    return work().finally(release);
  }

  // The awaits run from top to bottom, never side by side, so the starts do not compete for the
  // processor.
  const runAll = async () => ({
    empty: await open(fresh, empty.url, emptyApp),
    signIn: await open(fresh, app.url, signIn),
    tabs: await open(signedIn, app.url, tabs),
    tabsInSilence: await during({ hold: true }, () => open(signedIn, app.url, tabs)),
    home: await openHome(signedIn, app.url),
    homeOnSlowLine: await during({ delay: ANSWER_MS }, () => openHome(signedIn, app.url)),
  });
  const runs = [await runAll()];
  while (runs.length < RUNS) runs.push(await runAll());

  type Start = 'empty' | 'signIn' | 'tabs' | 'tabsInSilence';
  /** Each start against the one beside it: the machine is faster in one minute than in the next. */
  const ratio = (start: Start, to: Start) => median(runs.map((run) => run[start].millis / run[to].millis));
  const bytes = (name: 'empty' | 'signIn') => runs[0]![name].bytes;
  // Waits that overlap count once: if the home takes 900 ms longer with answers delayed by 300 ms,
  // it waits for three in a row.
  const answers = median(runs.map((run) => run.homeOnSlowLine - run.home)) / ANSWER_MS;
  const say = (what: string, value: number, goal: number) => console.log(`${what}: ${value.toFixed(2)} (goal ${goal})`);
  const millis = median(runs.map((run) => run.empty.millis));
  console.log(`Against an empty app with tabs (${millis.toFixed(0)} ms, ${(bytes('empty') / 1000).toFixed(0)} KB):`);
  say('cold start to a sign-in screen that reacts', ratio('signIn', 'empty'), 1.2);
  say('cold start of a signed-in account to usable tabs', ratio('tabs', 'empty'), 1.5);
  say('compressed script of the first load', bytes('signIn') / bytes('empty'), 1.4);
  console.log('Against a server that answers at once:');
  say('cold start to usable tabs while the server is silent', ratio('tabsInSilence', 'tabs'), 1.1);
  say(`answers of ${ANSWER_MS} ms that the home waits for, one after another`, answers, 8);
  await browser.close();
  await Promise.all([app.close(), empty.close()]);
}

void main();
