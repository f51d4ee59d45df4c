import type { EventsChannelOptions } from '../../features/analytics/EventsChannel';
import { phone } from '../../platform/phone';

interface Config {
  /** Scheme and host of the server, without a trailing slash. The endpoint switcher changes it at run time. */
  api_endpoint: string;
  /** The server that the released app talks to. Only beside it do cards open the released mini programs. */
  production_endpoint: string;
  api_root: string;
  app_id: string;
  wx_app_id?: string;
  /** Where people get the app. */
  app_download_url: string;
  /** The app's logo as a picture, for what is shared. */
  app_logo_url: string;
  /** The small picture beside a shared report. */
  report_thumbnail_url: string;
  /** What the code of the maker's official account says. Until it has one, people get to the app. */
  wx_official_account_url: string;
  /** The small picture on the card with which people recommend their toilet to a friend. */
  visitor_card_picture_url: string;
  /** The small picture on the card that invites a relative into the family. */
  family_card_picture_url: string;
  /** The small picture on a shared questionnaire. */
  questionnaire_picture_url: string;
  /** The server's id of a third questionnaire about bones, which looks like the other two. */
  bone_questionnaire: string;
  customer_service_number: string;
  /** What the codes on toilets begin with. They are printed, so they name the maker's site, whichever server is in use. */
  qr_urinalysis_prefixes: readonly string[];
  /** The WeChat account ("gh_…") of each mini program that cards open, by the name the app has for it. */
  wx_mini_programs: Record<string, string | undefined>;
  /** The WeChat account of the mini program that is the maker's own site. */
  wx_official_site: string;
  /** Toilets, by serial number, that belong to an organisation. It sees the tests made there, so people are asked first. */
  TEST_CONSENT_OWNERS: Readonly<Record<string, string | undefined>>;
  /** The WeChat account of the mini program that is the maker's shop. */
  wx_shop: string;
  /** The page of the shop with the scale. */
  wx_shop_scale_path: string;
  /** The page of the shop with the bracelet. */
  wx_shop_bracelet_path: string;
  /** The page of the shop with the offer for the new year. */
  wx_shop_new_year_path: string;
  /** The WeChat account of the mall's mini program, where people buy what an action needs. */
  wx_mall: string;
  /** The mall's name for each of its goods, by the product as actions name it. */
  wx_mall_goods: Readonly<Record<string, string | undefined>>;
  /** Articles that have another id on all servers but the production one. */
  ARTICLE_MAP: Readonly<Record<string, string | undefined>>;
  /** The app id of the plugin that draws the shop's pages. */
  wx_mall_plugin: string;
  /** The shop's product id of the test chips. */
  test_chip_product: string;
  /** The sites of the partner that tests genes: where people let the app in, and where their reports are. */
  genvia_api: string;
  genvia_web: string;
  /** How usage events are kept and sent, unless as usual. */
  events_agent: { channels: { normal?: Partial<EventsChannelOptions> } };
}

/** The server of this build, whichever a tester has chosen since. */
export const configuredServer = process.env.EXPO_PUBLIC_API_ENDPOINT || phone.homeServer;

const shared = {
  api_endpoint: configuredServer,
  production_endpoint: process.env.EXPO_PUBLIC_PRODUCTION_ENDPOINT || 'https://www.lanqi.example',
  api_root: '/api',
  wx_app_id: process.env.EXPO_PUBLIC_WX_APP_ID,
  app_download_url: `${configuredServer}/talven/download`,
  app_logo_url: `${configuredServer}/logo.png`,
  report_thumbnail_url: `${configuredServer}/report.png`,
  wx_official_account_url: process.env.EXPO_PUBLIC_WX_OFFICIAL_ACCOUNT || `${configuredServer}/talven/download`,
  visitor_card_picture_url: `${process.env.EXPO_PUBLIC_OBJECT_STORAGE || configuredServer}/kyv_app/images/share_device.png`,
  family_card_picture_url: `${process.env.EXPO_PUBLIC_OBJECT_STORAGE || configuredServer}/talven-app/share_family_card_bg.png`,
  questionnaire_picture_url: `${process.env.EXPO_PUBLIC_OBJECT_STORAGE || configuredServer}/kyv_app/images/share_qnr.png`,
  bone_questionnaire: process.env.EXPO_PUBLIC_BONE_QUESTIONNAIRE || 'osteoporosis',
  customer_service_number: '400-000-1234',
  qr_urinalysis_prefixes: [
    'https://www.lanqi.example/api/health_center/hpct_device?token=',
    'https://www.lanqi.example/hpct?token=',
  ],
  wx_mini_programs: { quillanbrosway: process.env.EXPO_PUBLIC_WX_MINI_PROGRAM || 'gh_000000000001' },
  wx_official_site: process.env.EXPO_PUBLIC_WX_OFFICIAL_SITE || 'gh_000000000002',
  TEST_CONSENT_OWNERS: { '2308BBBK0451': '南河社区健康中心', '2308BBBK0452': '澜栖体验中心' },
  wx_shop: process.env.EXPO_PUBLIC_WX_SHOP || 'gh_000000000003',
  wx_shop_scale_path: process.env.EXPO_PUBLIC_WX_SHOP_SCALE_PATH || 'pages/goods/fat_scale',
  wx_shop_bracelet_path: process.env.EXPO_PUBLIC_WX_SHOP_BRACELET_PATH || 'pages/goods/bracelet',
  wx_shop_new_year_path: process.env.EXPO_PUBLIC_WX_SHOP_NEW_YEAR_PATH || 'pages/activity/new_year',
  wx_mall: process.env.EXPO_PUBLIC_WX_MALL || 'gh_000000000004',
  wx_mall_goods: {
    'DORVE-ca': process.env.EXPO_PUBLIC_WX_MALL_CALCIUM || 'calcium',
    'DORVE-vc': process.env.EXPO_PUBLIC_WX_MALL_VITAMIN_C || 'vitamin_c',
    'DORVE-vb': process.env.EXPO_PUBLIC_WX_MALL_VITAMIN_B || 'vitamin_b',
    GABA: process.env.EXPO_PUBLIC_WX_MALL_GABA || 'gaba',
  },
  ARTICLE_MAP: {},
  wx_mall_plugin: process.env.EXPO_PUBLIC_WX_MALL_PLUGIN || 'wx0000000000000001',
  test_chip_product: process.env.EXPO_PUBLIC_TEST_CHIP_PRODUCT || '1',
  genvia_api: process.env.EXPO_PUBLIC_GENVIA_API || configuredServer,
  genvia_web: process.env.EXPO_PUBLIC_GENVIA_WEB || configuredServer,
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
