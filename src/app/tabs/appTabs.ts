import { IconNames, type IconName } from '../../common/components/icons/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { homeHeaderOptions } from '../../features/home/shared/homeHeaderOptions';
import type { RouteEntry } from '../../navigation/RouteRegistry';
import type { RouteName } from '../../navigation/routeTypes';
import type { TabName } from '../routes';

export interface AppTab {
  name: TabName;
  title: string;
  iconName: IconName;
  screen: RouteEntry['screen'];
  /** A plain one with the title, unless given. Screens load too late to bring their own. */
  header?: RouteEntry['options'];
  /** A screen over the tabs that the button opens; the tab itself then never shows. */
  secondary?: RouteName;
  /** Shows only while the experiments are on. */
  experimental?: boolean;
}

export const appTabs: readonly AppTab[] = [
  {
    name: 'HealthTestHomeTalvenu',
    title: '首页',
    iconName: IconNames.TAB_HOME,
    screen: lazyScreen(() => import('../../features/home/screens/HealthTestHomeTalvenu')),
    header: homeHeaderOptions({ title: '澜栖', float: true, showBorder: false }),
  },
  {
    name: 'HealthLine',
    title: '光谱',
    iconName: IconNames.TAB_SPECTRUM,
    screen: lazyScreen(() => import('../../features/spectrum/screens/HealthLine')),
    header: homeHeaderOptions({ title: '光谱', float: true }),
  },
  {
    name: 'HealthTest',
    title: '检测',
    iconName: IconNames.TAB_HEALTH_TEST,
    screen: () => null,
    secondary: 'HealthTest',
  },
  {
    name: 'Calendar',
    title: '日历',
    iconName: IconNames.CALENDAR_1,
    screen: lazyScreen(() => import('../../features/calendar/screens/CalendarTab')),
    header: homeHeaderOptions({ title: '日历', float: true }),
  },
  {
    name: 'Mine',
    title: '我的',
    iconName: IconNames.MINE_1,
    screen: lazyScreen(() => import('../../features/mine/screens/Menu')),
    header: { headerShown: false },
  },
];

export const tabRoute = ({ name }: AppTab) => `AppTab#${name}` as const;
