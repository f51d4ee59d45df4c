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
  /** How long a request is on its way here, and its answer on its way back; as on a good line unless given. */
  travelMillis?: number;
}

export async function startSimulator({
  port = 0,
  host = '127.0.0.1',
  appDirectory = join(__dirname, '../dist'),
  travelMillis = 10,
}: SimulatorOptions = {}) {
  const simulator = new Simulator(staticFiles(appDirectory), travelMillis);
  await simulator.listen(port, host);
  return simulator;
}
