/*
 * Answers without a sign-in: the version of the agreements, read from the simulator at each
 * request, and two web pages that agreementPage makes from the imported texts.
 */
import { agreementPage } from '../pages/agreementPage';
import { privacyPolicy } from '../pages/privacyPolicy';
import { termsOfService } from '../pages/termsOfService';
import { resource } from '../server/answers';
import { anyone, type ResourceGroup } from '../server/routes';

export const agreements: ResourceGroup = (simulator) => [
  anyone('GET /api/health_center/agreements_info', () => resource({ version: simulator.agreementsVersion })),
  anyone('GET /talven/terms-of-service', () => agreementPage(termsOfService)),
  anyone('GET /talven/privacy-policy', () => agreementPage(privacyPolicy)),
];
