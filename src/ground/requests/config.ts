import type { EventsChannelOptions } from '../../features/analytics/EventsChannel';
import { phone } from '../../platform/phone';
import { configuredServer, releaseSettings } from '../releaseSettings';

const { app_id, object_storage } = releaseSettings;
const { buildEnvironment } = phone.nativeValues;

/** The build configuration, chosen once at start. Read it at the time of use: the server address can change. */
export const CONFIG = {
  ...releaseSettings,
  /** Scheme and host of the server, without a trailing slash. The endpoint switcher changes it at run time. */
  api_endpoint: configuredServer,
  api_root: '/api',
  app_id: buildEnvironment === 'release' ? app_id : `${app_id}-${buildEnvironment === 'debug' ? 'debug' : 'preview'}`,
  /** Where people get the app. */
  app_download_url: `${configuredServer}/talven/download`,
  /** The app's logo as a picture, for what is shared. */
  app_logo_url: `${configuredServer}/logo.png`,
  /** The small picture beside a shared report. */
  report_thumbnail_url: `${configuredServer}/report.png`,
  /** The small picture on the card with which people recommend their toilet to a friend. */
  visitor_card_picture_url: `${object_storage}/kyv_app/images/share_device.png`,
  /** The small picture on the card that invites a relative into the family. */
  family_card_picture_url: `${object_storage}/talven-app/share_family_card_bg.png`,
  /** The small picture on a shared questionnaire. */
  questionnaire_picture_url: `${object_storage}/kyv_app/images/share_qnr.png`,
  /** How usage events are kept and sent, unless as usual. */
  events_agent: { channels: {} as { normal?: Partial<EventsChannelOptions> } },
};
