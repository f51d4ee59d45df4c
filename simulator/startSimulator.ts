import { join } from 'node:path';

import { staticFiles } from './server/staticFiles';
import { Simulator } from './Simulator';

export type { Simulator };

export interface SimulatorOptions {
  /** Any free one unless given. */
  port?: number;
  host?: string;
  /** The browser app to serve on the same origin; the one built last unless given. */
  appDirectory?: string;
}

export async function startSimulator({
  port = 0,
  host = '127.0.0.1',
  appDirectory = join(__dirname, '../dist'),
}: SimulatorOptions = {}) {
  const simulator = new Simulator(staticFiles(appDirectory));
  await simulator.listen(port, host);
  return simulator;
}
