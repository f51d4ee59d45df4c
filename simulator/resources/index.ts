/*
 * Gathers the route groups in one list. An entry is a function from the simulator to its routes;
 * healthData brings its routes along, so a small function wraps them into the same shape.
 */
import type { ResourceGroup } from '../server/routes';
import { agreements } from './agreements';
import { channels } from './channels';
import { healthInfo } from './healthInfo';
import { orders } from './orders';
import { profile } from './profile';
import { pushUsers } from './pushUsers';
import { signIn } from './signIn';
import { storage } from './storage';
import { toiletCommands } from './toiletCommands';
import { toilets } from './toilets';
import { versions } from './versions';
import { wxacode } from './wxacode';

export const resources: ResourceGroup[] = [
  signIn,
  profile,
  healthInfo,
  storage,
  versions,
  pushUsers,
  orders,
  channels,
  agreements,
  wxacode,
  ({ healthData }) => healthData.routes,
  toilets,
  toiletCommands,
];
