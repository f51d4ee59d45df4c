/*
 * Serves the terms of service and the privacy policy as pages, and tells from when they hold, all
 * without a sign-in.
 */
import { agreementPage } from '../pages/agreementPage';
import { privacyPolicy } from '../pages/privacyPolicy';
import { termsOfService } from '../pages/termsOfService';
import { resource } from '../server/answers';
import { anyone } from '../server/routes';
import type { World } from './World';

export class Agreements implements World {
  /** The Unix second from which they hold: who agreed earlier is asked again. */
  version = 1704067200;

  /**
   * The version is read at each request, so a new value counts from the next one on.
   */
  readonly routes = [
    anyone('GET /api/health_center/agreements_info', () => resource({ version: this.version })),
    anyone('GET /talven/terms-of-service', () => agreementPage(termsOfService)),
    anyone('GET /talven/privacy-policy', () => agreementPage(privacyPolicy)),
  ];
}
