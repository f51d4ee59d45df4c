// Everything that must hold before a change lands.
import { spawn } from 'node:child_process';
import { join } from 'node:path';

import { installBrowser, installPackages, root } from './setup.mjs';

const outcomes = [];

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
      console.log(passed ? `✓ ${name}` : `✗ ${name}\n${output}`);
      resolve(passed);
    });
  });
}

const tool = (path) => join(root, 'node_modules', path);

installPackages();
const browser = installBrowser();

const [, , , , built] = await Promise.all([
  step('types', [tool('typescript/bin/tsc'), '--noEmit']),
  step('lint', [tool('eslint/bin/eslint.js'), '.']),
  step('formatting', [tool('prettier/bin/prettier.cjs'), '--check', '.']),
  step('store tests', [tool('vitest/vitest.mjs'), 'run']),
  step('browser build', ['scripts/build.mjs'], { API_ENDPOINT: '' }),
]);
await step('Android script bundle', [tool('expo/bin/cli'), 'export', '-p', 'android', '--output-dir', '.cache/android']);
if (built) await step('browser tests', [tool('@playwright/test/cli.js'), 'test', '--config', 'tests'], { CHROMIUM: browser });
else outcomes.push(false);

const failed = outcomes.filter((passed) => !passed).length;
console.log(`${outcomes.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
