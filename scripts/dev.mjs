// The app with hot reload, against a simulator of its own.
import { spawn } from 'node:child_process';
import { join } from 'node:path';

import { installPackages, root } from './setup.mjs';

const port = process.env.PORT ?? '8080';
const simulator = `http://localhost:${port}`;

installPackages();
const run = (args, env = {}) =>
  spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } }).on('exit', (code) =>
    process.exit(code ?? 0),
  );
run(['--import', 'tsx', join(root, 'simulator/main.ts')]);
run([join(root, 'node_modules/expo/bin/cli'), 'start', '--web', '--port', '8081'], { EXPO_PUBLIC_API_ENDPOINT: simulator });
