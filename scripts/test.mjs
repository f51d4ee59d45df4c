// Everything that must hold before a change lands; or, with the name of a file, only the tests in it.
import { spawn, spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { stripVTControlCharacters } from 'node:util';

import { build } from './build.mjs';
import { installBrowser, installPackages, root } from './setup.mjs';

const outcomes = [];

/** The closing line of Vitest ("Tests  12 passed (12)"), or those of Playwright ("12 passed (3s)", "1 flaky"). */
const COUNTS = /^ +(?:Tests +)?(\d+ (?:passed|failed|flaky|skipped|did not run)[^(\n]*)/gm;
const UNSTEADY = /^ +\d+ flaky\n((?: {4}.*\n)+)/m;

function summary(name, output) {
  const counts = Array.from(output.matchAll(COUNTS), ([, count]) => count.trim());
  return counts.length ? `${name}: ${counts.join(', ')}` : name;
}

/** Runs one step; what it printed shows only when it failed. */
function step(name, args, env = {}) {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('close', (code) => {
      const passed = code === 0;
      outcomes.push(passed);
      const plain = stripVTControlCharacters(output);
      const details = passed ? UNSTEADY.exec(plain)?.[1] : output;
      console.log(`${passed ? '✓' : '✗'} ${summary(name, plain)}`);
      if (details) console.log(details);
      resolve(passed);
    });
  });
}

const tool = (path) => join(root, 'node_modules', path);

const browserTests = [tool('@playwright/test/cli.js'), 'test', '--config', 'tests'];
const storeTests = [tool('vitest/vitest.mjs'), 'run'];
const androidTests = [...storeTests, '--config', 'tests/android/vitest.config.mts'];

/** Takes what the tools take, too: a line number behind the file, or `--repeat-each 5`. */
function runOnly(wanted) {
  const isBrowserTest = wanted.some((argument) => argument.includes('.spec'));
  const env = isBrowserTest ? { ...process.env, CHROMIUM: installBrowser() } : process.env;
  if (isBrowserTest) build();
  const isAndroidTest = wanted.some((argument) => argument.includes('tests/android'));
  const args = [...(isBrowserTest ? browserTests : isAndroidTest ? androidTests : storeTests), ...wanted];
  return spawnSync(process.execPath, args, { cwd: root, env, stdio: 'inherit' }).status ?? 1;
}

installPackages();
const wanted = process.argv.slice(2);
if (wanted.length) process.exit(runOnly(wanted));
const browser = installBrowser();

const checks = [
  step('types', [tool('typescript/bin/tsc'), '--noEmit']),
  step('lint', [tool('eslint/bin/eslint.js'), '.']),
  step('formatting', [tool('prettier/bin/prettier.cjs'), '--check', '--cache', '.']),
];
const storesTested = step('store tests', storeTests);
const built = await step('browser build', ['scripts/build.mjs'], { API_ENDPOINT: '', BUILD_ENVIRONMENT: 'debug' });
checks.push(step('Android project', ['scripts/androidProject.mjs']));
// The browser tests take every core, so the other tests go first.
await Promise.all([storesTested, step('Android tests', androidTests)]);
if (built) await step('browser tests', browserTests, { CHROMIUM: browser });
else outcomes.push(false);
await Promise.all(checks);

const failed = outcomes.filter((passed) => !passed).length;
console.log(`steps: ${outcomes.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
