import { join } from 'node:path';

import { Bundler } from './server/Bundler';
import { staticFiles } from './server/staticFiles';
import { Simulator } from './Simulator';

export type { Simulator };

export interface SimulatorOptions {
  /** Any free one unless given. */
  port?: number;
  host?: string;
  /** The browser app to serve on the same origin; the one built last unless given. */
  appDirectory?: string;
  /** Of a bundler that makes the app to serve, in the place of a built one. */
  bundlerPort?: number;
  /** How long a request is on its way here, and its answer on its way back; as on a good line unless given. */
  travelMillis?: number;
}

export async function startSimulator({
  port = 0,
  host = '127.0.0.1',
  appDirectory = join(__dirname, '../dist'),
  bundlerPort,
  travelMillis = 10,
}: SimulatorOptions = {}) {
  const bundler = bundlerPort ? new Bundler(bundlerPort) : undefined;
  const simulator = new Simulator(staticFiles(appDirectory), travelMillis, bundler);
  await simulator.listen(port, host);
  return simulator;
}
