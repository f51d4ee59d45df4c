// The browser app as plain files in dist/. API_ENDPOINT names another server than the one it is loaded from,
// BUILD_ENVIRONMENT another environment than "release", and BUILD_APP=kyv_device_tool the device test tool.
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';

import { installPackages, root } from './setup.mjs';

const sources = ['index.ts', 'app.json', 'metro.config.js', 'scripts/splitScreens.js', 'package-lock.json', 'public', 'src'];

export function runExpo(args, { cwd = root, env = {} } = {}) {
  execFileSync(process.execPath, [join(root, 'node_modules/expo/bin/cli'), ...args], {
    cwd,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, ...env },
  });
}

function filesIn(path) {
  if (!existsSync(path)) return [];
  return statSync(path).isDirectory()
    ? readdirSync(path)
        .sort()
        .flatMap((name) => filesIn(join(path, name)))
    : [path];
}

function stateOfSources(env) {
  const settings = Object.entries({ ...process.env, ...env }).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const hash = createHash('sha256').update(JSON.stringify(settings.sort()));
  for (const file of sources.flatMap((source) => filesIn(join(root, source)))) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

/** Does nothing when the directory holds what these sources and settings give. */
function exportApp(name, directory, args, env, force = false) {
  const stamp = join(root, '.cache', `built_${basename(directory)}`);
  const state = stateOfSources(env);
  const isBuilt = existsSync(join(directory, 'metadata.json')) && existsSync(stamp) && readFileSync(stamp, 'utf8') === state;
  if (isBuilt && !force) return;
  console.log(`Building ${name} …`);
  runExpo(['export', ...args, '--output-dir', directory], { env });
  mkdirSync(join(root, '.cache'), { recursive: true });
  writeFileSync(stamp, state);
}

export function build({ force = false, environment = 'debug', app = '' } = {}) {
  const env = {
    EXPO_PUBLIC_API_ENDPOINT: process.env.API_ENDPOINT ?? '',
    EXPO_PUBLIC_BUILD_APP: app,
    EXPO_PUBLIC_BUILD_ENVIRONMENT: environment,
  };
  exportApp('the browser app', join(root, 'dist'), ['-p', 'web'], env, force);
}

/** Each test puts the address of its own server, and the app that it wants, in the place of these. */
export const ANDROID_BUILD = { directory: join(root, '.cache/android'), server: 'http://simulator.test', app: 'app.test' };

/** For the tests: Node runs no bytecode, and names in the script make its errors readable. */
export function buildAndroidScript() {
  const env = {
    EXPO_PUBLIC_API_ENDPOINT: ANDROID_BUILD.server,
    EXPO_PUBLIC_BUILD_APP: ANDROID_BUILD.app,
    EXPO_PUBLIC_BUILD_ENVIRONMENT: 'debug',
  };
  exportApp('the Android script', ANDROID_BUILD.directory, ['-p', 'android', '--no-bytecode', '--no-minify'], env);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  installPackages();
  build({ force: true, environment: process.env.BUILD_ENVIRONMENT || 'release', app: process.env.BUILD_APP });
}
