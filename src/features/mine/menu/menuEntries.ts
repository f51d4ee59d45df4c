import { IconNames, type IconName } from '../../../common/components/icons/Icon';
import { goWx } from '../../../common/components/phone/goWx';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { CONFIG } from '../../../ground/requests';
import type { Navigation } from '../../../navigation/routeTypes';
import { kitExamplesRoutes } from '../../kit_examples/kitExamplesRoutes';

export interface MenuContext extends FromAppContext<'userProfile' | 'journeyManager'> {
  navigation: Navigation;
}

export interface MenuEntry {
  label: string;
  icon?: IconName;
  isShown?: (context: MenuContext) => boolean;
  go: (context: MenuContext) => void;
}

export const cardEntries: readonly MenuEntry[] = [
  { label: '我的报告', icon: IconNames.MENU_REPORT, go: ({ navigation }) => navigation.navigate('TestReports') },
  { label: '我的数据', icon: IconNames.MENU_DATA, go: ({ navigation }) => navigation.navigate('MineHealthData') },
  {
    label: '健康档案',
    icon: IconNames.MENU_CAMERA,
    isShown: ({ userProfile }) => userProfile.isx52User,
    go: ({ navigation }) => navigation.navigate('MineHealthRecordScreen'),
  },
];

export const entryGroups: readonly (readonly MenuEntry[])[] = [
  [
    { label: '我的设备', icon: IconNames.MENU_DEVICE, go: ({ navigation }) => navigation.navigate('Devices') },
    { label: '健康测评', icon: IconNames.MENU_QUESTIONNAIRE, go: ({ navigation }) => navigation.navigate('HealthEvaluation') },
    {
      label: '心衰课题研究之旅',
      isShown: ({ userProfile, journeyManager }) => userProfile.isx52User && journeyManager.researchJourney !== undefined,
      go: goToResearch,
    },
  ],
  [
    { label: '我的订单', icon: IconNames.MENU_ORDER, go: ({ navigation }) => navigation.navigate('Orders') },
    { label: '咨询专家', icon: IconNames.MENU_EXPERT, go: ({ navigation }) => navigation.navigate('NewConversation') },
    { label: '澜栖商城', icon: IconNames.DIPSTICK, go: () => void goWx(CONFIG.wx_shop, testChipsPage()) },
    { label: '澜栖官网', icon: IconNames.MENU_MALL, go: () => void goWx(CONFIG.wx_official_site) },
  ],
  [
    { label: '设置', icon: IconNames.MENU_SETTING, go: ({ navigation }) => navigation.navigate('Settings') },
    {
      label: '组件',
      icon: IconNames.CIRCLE_EXPLAIN,
      isShown: () => __DEV__ && 'KitExamples' in kitExamplesRoutes,
      go: ({ navigation }) => navigation.navigate('KitExamples'),
    },
  ],
];

const testChipsPage = () =>
  `__plugin__/${CONFIG.wx_mall_plugin}/pages/productDetail/productDetail.html?productId=${CONFIG.test_chip_product}`;

function goToResearch({ navigation, journeyManager: { isInResearch, researchJourney: detail } }: MenuContext) {
  if (isInResearch) navigation.navigate('AppTab#Calendar');
  else if (detail) navigation.navigate('JourneyIntroduce', { qnrId: detail.qnr_id, journeyId: detail.id, detail });
}
