import { CONFIG } from '../requests';

/** The pages stay with the configured server, also when a tester chooses another. */
export const AGREEMENTS = [
  { title: '《澜栖APP使用协议》', url: `${CONFIG.api_endpoint}/talven/terms-of-service` },
  { title: '《澜栖APP隐私政策》', url: `${CONFIG.api_endpoint}/talven/privacy-policy` },
] as const;
