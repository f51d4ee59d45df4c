/*
 * Pairs the title of each agreement with its page on the configured server.
 */
import { configuredServer } from '../../ground/requests';

export const AGREEMENTS = [
  { title: '《澜栖APP使用协议》', url: `${configuredServer}/talven/terms-of-service` },
  { title: '《澜栖APP隐私政策》', url: `${configuredServer}/talven/privacy-policy` },
] as const;
