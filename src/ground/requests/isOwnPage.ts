import { configuredServer } from '../releaseSettings';
import { CONFIG } from './config';

/** Whether the address is one of our server, or of the one that a tester has chosen, and does not only begin like it. */
export function isOwnPage(url: unknown) {
  try {
    const { origin } = new URL(String(url));
    return [configuredServer, CONFIG.api_endpoint].some((server) => new URL(server).origin === origin);
  } catch {
    return false;
  }
}
