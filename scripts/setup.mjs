// What a machine with nothing but Node.js and npm needs before anything else can run.
import { execFileSync, spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

process.env.EXPO_OFFLINE = '1';
process.env.EXPO_NO_TELEMETRY = '1';

export function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const stamp = join(root, 'node_modules/.installed');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Installing packages …');
  // Changing what is there takes seconds, and leaves the lock file as it is; starting afresh takes minutes.
  const how = existsSync(stamp) ? ['install', '--no-save'] : ['ci'];
  execFileSync('npm', [...how, '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  // Worktrees can share their packages by hard links, but each has a stamp of its own.
  rmSync(stamp, { force: true });
  writeFileSync(stamp, wanted);
}

// The first one has no windows, which makes it several times as fast.
const browserNames = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

const findBrowser = (names = browserNames) =>
  process.env.CHROMIUM ??
  names.map((name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim()).find(Boolean) ??
  ['/Applications/Google Chrome.app/Contents/MacOS/Google Chrome', 'C:/Program Files/Google/Chrome/Application/chrome.exe'].find(
    existsSync,
  );

/** The path of a Chromium. On Debian, root gets the fast one installed; elsewhere that is up to the person. */
export function installBrowser() {
  const isDebianRoot = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (isDebianRoot && !findBrowser(browserNames.slice(0, 1))) {
    console.log('Installing Chromium …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'ignore', env });
    spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', browserNames[0]], { stdio: 'ignore', env });
  }
  const found = findBrowser();
  if (found) return found;
  console.error('The browser tests need Chromium or Chrome: install it, or name it in CHROMIUM.');
  process.exit(1);
}

/** Runs scripts side by side until one of them ends or this one is stopped; then none is left behind. */
export function runTogether(...scripts) {
  const children = scripts.map(({ args, env }) =>
    spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } }),
  );
  function end(code) {
    children.forEach((child) => child.kill());
    process.exit(code ?? 0);
  }
  children.forEach((child) => child.on('exit', end));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => end());
}

export const simulator = { args: ['--import', 'tsx', 'simulator/main.ts'] };
