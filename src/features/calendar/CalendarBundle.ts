import { IconNames } from '../../common/components/icons/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { CalendarRoutes } from './routes';

export const CalendarBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<CalendarRoutes>({
      CalendarActionDetailScreen: {
        screen: lazyScreen(() => import('./screens/CalendarActionDetailScreen')),
        options: appStackNavigationOptions({ title: '', showBorder: false }),
      },
      CalendarShortScienceScreen: {
        screen: lazyScreen(() => import('./screens/CalendarShortScienceScreen')),
        options: appStackNavigationOptions({ title: '', float: true, showBorder: false }),
      },
      TimeProcessActionScreen: {
        screen: lazyScreen(() => import('./screens/TimeProcessActionScreen')),
        // A swipe would leave without asking.
        options: appStackNavigationOptions({ title: '', showBorder: false, gestureEnabled: false }),
      },
      CalendarPersistentScreen: {
        screen: lazyScreen(() => import('./screens/CalendarPersistentScreen')),
        options: appStackNavigationOptions({ title: '', showBorder: false }),
      },
      EditActionScreen: {
        screen: lazyScreen(() => import('./screens/EditActionScreen')),
        options: appStackNavigationOptions({ title: '修改行动', dark: true, showBorder: false }),
      },
      WeekScreen: {
        screen: lazyScreen(() => import('./screens/WeekScreen')),
        options: appStackNavigationOptions({ title: '一周行动', hidesTitle: true, dark: true, float: true, showBorder: false }),
      },
      HealthPlanScreen: {
        screen: lazyScreen(() => import('./screens/HealthPlanScreen')),
        options: appStackNavigationOptions(({ theme }) => ({
          title: '查看计划',
          backIcon: IconNames.CLOSE,
          showBorder: false,
          headerStyle: { backgroundColor: theme.colors.lightGray },
          presentation: 'modal',
          animation: 'slide_from_bottom',
        })),
      },
      UrinePlan: {
        screen: lazyScreen(() => import('./urine_plan/UrinePlan')),
        options: appStackNavigationOptions({
          title: '健康检测计划',
          float: true,
          showBorder: false,
          animateElements: ['background'],
          backgroundStyle: { backgroundColor: '#FFE3B1' },
          gestureEnabled: false,
        }),
      },
      UrinePlanSetting: {
        screen: lazyScreen(() => import('./urine_plan/UrinePlanSetting')),
        options: appStackNavigationOptions({ title: '计划设置' }),
      },
      UrinePlanQuestionaryEnter: {
        screen: lazyScreen(() => import('./urine_plan/UrinePlanQuestionaryEnter')),
        options: appStackNavigationOptions({ title: '', backIcon: IconNames.CLOSE, float: true, showBorder: false }),
      },
    });
  },
};
