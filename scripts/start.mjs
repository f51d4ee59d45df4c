// Starts the simulator with the app, installing and building what is missing.
import { spawn } from 'node:child_process';
import { join } from 'node:path';

import { build } from './build.mjs';
import { installPackages, root } from './setup.mjs';

installPackages();
build();
const simulator = spawn(process.execPath, ['--import', 'tsx', join(root, 'simulator/main.ts')], { cwd: root, stdio: 'inherit' });
simulator.on('exit', (code) => process.exit(code ?? 0));
