// Makes the native Android project, and checks that phones take a new version as an update, and that the app may do no more there
// than it needs.
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { runExpo } from './build.mjs';
import { root } from './setup.mjs';

const wanted = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'BLUETOOTH',
  'BLUETOOTH_ADMIN',
  'BLUETOOTH_CONNECT',
  'BLUETOOTH_SCAN',
  'CAMERA',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE',
  'REQUEST_INSTALL_PACKAGES',
  'VIBRATE',
  'WRITE_EXTERNAL_STORAGE',
];

/** Beside the sources, whose own project somebody may be working with. */
function makeProject() {
  const project = join(root, '.cache/android_project');
  rmSync(project, { recursive: true, force: true });
  mkdirSync(project, { recursive: true });
  for (const name of ['node_modules', 'public', 'scripts', 'src', 'tsconfig.json'])
    symlinkSync(join(root, name), join(project, name));
  writeFileSync(join(project, 'package.json'), readFileSync(join(root, 'package.json')));
  const { expo } = JSON.parse(readFileSync(join(root, 'app.json'), 'utf8'));
  const [older, newer] = ['2.9.12', '2.10.0'].map((version) => {
    writeFileSync(join(project, 'app.json'), JSON.stringify({ expo: { ...expo, version } }));
    runExpo(['prebuild', '-p', 'android', '--no-install'], { cwd: project, env: { CI: '1' } });
    const gradle = readFileSync(join(project, 'android/app/build.gradle'), 'utf8');
    const [lines, code] = /versionCode (\d+)\s+versionName .*/.exec(gradle);
    return { code: Number(code), rest: gradle.replace(lines, '') };
  });
  if (older.rest !== newer.rest) throw new Error('The project changes when it is made once more');
  if (older.code >= newer.code) throw new Error('Phones would refuse a newer version');
  return join(project, 'android');
}

/** Those of the packages become part of the app's. */
function manifests(project) {
  const modules = join(root, 'node_modules');
  const packages = readdirSync(modules).flatMap((name) =>
    name.startsWith('@') ? readdirSync(join(modules, name)).map((inner) => join(name, inner)) : name,
  );
  return [project, ...packages.map((name) => join(modules, name, 'android'))]
    .flatMap((path) => [join(path, 'app/src/main/AndroidManifest.xml'), join(path, 'src/main/AndroidManifest.xml')])
    .filter(existsSync)
    .map((path) => readFileSync(path, 'utf8'));
}

const tagsOfEach = manifests(makeProject()).map((manifest) => manifest.match(/<uses-permission[^>]*>/g) ?? []);
const tags = tagsOfEach.flat();
const nameIn = (tag) => /android:name="(?:android\.permission\.)?([^"]+)"/.exec(tag)[1];
const refused = tags.filter((tag) => tag.includes('tools:node="remove"')).map(nameIn);
const asked = new Set(tags.map(nameIn).filter((name) => !refused.includes(name)));

const more = [...asked].filter((name) => !wanted.includes(name));
const missing = wanted.filter((name) => !asked.has(name));
const twice = tagsOfEach[0].map(nameIn).filter((name, at, names) => names.indexOf(name) < at);
if (more.length) console.error(`The app asks for what it does not need: ${more.join(', ')}`);
if (missing.length) console.error(`The app does not ask for what it needs: ${missing.join(', ')}`);
if (twice.length) console.error(`Google Play takes no app that asks twice for the same: ${twice.join(', ')}`);
process.exit(more.length + missing.length + twice.length ? 1 : 0);
