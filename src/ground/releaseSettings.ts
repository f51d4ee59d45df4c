// All that only the maker can know. What stands behind `||` is made up, and fits the simulator. For a real release, set the
// variables in the environment of `npm run build` or `npm run android`. They become part of the app, so none is a secret.
import { phone } from '../platform/phone';

/** The server of this build, whichever a tester has chosen since. The commands take it from `API_ENDPOINT`. */
export const configuredServer = process.env.EXPO_PUBLIC_API_ENDPOINT || phone.homeServer;

type Table = Readonly<Record<string, string | undefined>>;

const list = (words = '') => (words ? words.split(',').map((word) => word.trim()) : undefined);
const table = (json = '') => (json ? (JSON.parse(json) as Table) : undefined);

export const releaseSettings = {
  // The maker

  /** The number that people call for help. */
  customer_service_number: process.env.EXPO_PUBLIC_SERVICE_NUMBER || '400-000-1234',
  /** What the codes on toilets begin with, parted by commas. They are printed, so they are the same whichever server is in use. */
  qr_urinalysis_prefixes: list(process.env.EXPO_PUBLIC_QR_PREFIXES) || [
    'https://www.lanqi.example/api/health_center/hpct_device?token=',
    'https://www.lanqi.example/hpct?token=',
  ],
  /** Toilets that belong to an organisation, as JSON from serial number to name. It sees the tests, so people are asked first. */
  TEST_CONSENT_OWNERS: table(process.env.EXPO_PUBLIC_TEST_CONSENT_OWNERS) || {
    '2308BBBK0451': '南河社区健康中心',
    '2308BBBK0452': '澜栖体验中心',
  },

  // The servers

  /** The server that the released app talks to. Only beside it do cards open the released mini programs. */
  production_endpoint: process.env.EXPO_PUBLIC_PRODUCTION_ENDPOINT || 'https://www.lanqi.example',
  /** What the server calls the app. Builds that are no release add "-debug" or "-preview". */
  app_id: process.env.EXPO_PUBLIC_APP_ID || 'lanqi',
  /** Where the small pictures on shared cards lie. */
  object_storage: process.env.EXPO_PUBLIC_OBJECT_STORAGE || configuredServer,
  /** The server's id of a third questionnaire about bones, which looks like the other two. */
  bone_questionnaire: process.env.EXPO_PUBLIC_BONE_QUESTIONNAIRE || 'osteoporosis',
  /** Articles that have another id on all servers but the production one, as JSON from id to id. */
  ARTICLE_MAP: table(process.env.EXPO_PUBLIC_ARTICLE_MAP) || {},
  /** Where people let the app in at the partner that tests genes. */
  genvia_api: process.env.EXPO_PUBLIC_GENVIA_API || configuredServer,
  /** Where that partner's reports are. */
  genvia_web: process.env.EXPO_PUBLIC_GENVIA_WEB || configuredServer,

  // WeChat

  /** The app's id there. Without one, the app does not register with WeChat. */
  wx_app_id: process.env.EXPO_PUBLIC_WX_APP_ID,
  /** What the code of the maker's official account says. Without one, people get to the app. */
  wx_official_account_url: process.env.EXPO_PUBLIC_WX_OFFICIAL_ACCOUNT || `${configuredServer}/talven/download`,
  /** The account ("gh_…") of each mini program that cards open, by the name the app has for it. */
  wx_mini_programs: { quillanbrosway: process.env.EXPO_PUBLIC_WX_MINI_PROGRAM || 'gh_000000000001' } as Table,
  /** The account of the mini program that is the maker's own site. */
  wx_official_site: process.env.EXPO_PUBLIC_WX_OFFICIAL_SITE || 'gh_000000000002',
  /** The account of the mini program that is the maker's shop. */
  wx_shop: process.env.EXPO_PUBLIC_WX_SHOP || 'gh_000000000003',
  /** The page of the shop with the scale. */
  wx_shop_scale_path: process.env.EXPO_PUBLIC_WX_SHOP_SCALE_PATH || 'pages/goods/fat_scale',
  /** The page of the shop with the bracelet. */
  wx_shop_bracelet_path: process.env.EXPO_PUBLIC_WX_SHOP_BRACELET_PATH || 'pages/goods/bracelet',
  /** The page of the shop with the offer for the new year. */
  wx_shop_new_year_path: process.env.EXPO_PUBLIC_WX_SHOP_NEW_YEAR_PATH || 'pages/activity/new_year',
  /** The account of the mall's mini program, where people buy what an action needs. */
  wx_mall: process.env.EXPO_PUBLIC_WX_MALL || 'gh_000000000004',
  /** The mall's name for each of its goods, by the product as actions name it. */
  wx_mall_goods: {
    'DORVE-ca': process.env.EXPO_PUBLIC_WX_MALL_CALCIUM || 'calcium',
    'DORVE-vc': process.env.EXPO_PUBLIC_WX_MALL_VITAMIN_C || 'vitamin_c',
    'DORVE-vb': process.env.EXPO_PUBLIC_WX_MALL_VITAMIN_B || 'vitamin_b',
    GABA: process.env.EXPO_PUBLIC_WX_MALL_GABA || 'gaba',
  } as Table,
  /** The app id of the plugin that draws the shop's pages. */
  wx_mall_plugin: process.env.EXPO_PUBLIC_WX_MALL_PLUGIN || 'wx0000000000000001',
  /** The shop's product id of the test chips. */
  test_chip_product: process.env.EXPO_PUBLIC_TEST_CHIP_PRODUCT || '1',
};
