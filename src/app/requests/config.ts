import { phone } from '../../platform/phone';

interface Config {
  /** Scheme and host of the server, without a trailing slash. The endpoint switcher changes it at run time. */
  api_endpoint: string;
  api_root: string;
  app_id: string;
  wx_app_id?: string;
  events_agent: { channels: Record<string, unknown> };
}

const shared = {
  api_endpoint: process.env.EXPO_PUBLIC_API_ENDPOINT || phone.homeServer,
  api_root: '/api',
  wx_app_id: process.env.EXPO_PUBLIC_WX_APP_ID,
  events_agent: { channels: {} },
};

const configurations: Record<'debug' | 'release' | 'other', Config> = {
  debug: { ...shared, app_id: 'lanqi-debug' },
  release: { ...shared, app_id: 'lanqi' },
  other: { ...shared, app_id: 'lanqi-preview' },
};

const { buildEnvironment } = phone.nativeValues;

/** The build configuration, chosen once at start. Read it at the time of use: the server address can change. */
export const CONFIG = configurations[buildEnvironment === 'debug' || buildEnvironment === 'release' ? buildEnvironment : 'other'];
