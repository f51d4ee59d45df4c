import { configuredServer } from './config';

/** Whether the address is one of our server, not one that only begins like it. */
export function isOwnPage(url: unknown) {
  try {
    return new URL(String(url)).origin === new URL(configuredServer).origin;
  } catch {
    return false;
  }
}
