// How fast the app opens, as ratios to an empty Expo app with tabs: both run here, on a processor slowed four times.
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';

import { build, runExpo } from './build.mjs';
import { installBrowser, installPackages, root } from './setup.mjs';

installPackages();
const CHROMIUM = installBrowser();
build();
runExpo(['export', '-p', 'web', '--output-dir', join(root, '.cache/empty')], { cwd: join(root, 'scripts/bench_app') });
const measure = [process.execPath, '--import', 'tsx', join(root, 'scripts/measure.ts')];
process.exit(
  spawnSync(measure[0], measure.slice(1), { cwd: root, stdio: 'inherit', env: { ...process.env, CHROMIUM } }).status ?? 1,
);
