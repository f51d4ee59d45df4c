import { lazyScreen } from '../../common/lazyScreen';
import { text } from '../../ground/readers';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { RouteMap } from '../../navigation/RouteRegistry';
import { homeHeaderOptions } from '../home/shared/homeHeaderOptions';
import type { KitExamplesRoutes } from './routes';

export const kitExamplesRoutes: RouteMap<keyof KitExamplesRoutes> = {
  KitExamples: {
    screen: lazyScreen(() => import('./KitExamples')),
    options: appStackNavigationOptions({ title: '组件' }),
  },
  GreetingHomeExample: {
    screen: lazyScreen(() => import('../home/greeting/shared/GreetingHomeScreen')),
    options: homeHeaderOptions({ title: '澜栖' }),
    acceptsLink: () => false,
  },
  SpectrumExample: {
    screen: lazyScreen(() => import('./SpectrumExample')),
    options: homeHeaderOptions({ title: '光谱', float: true }),
    acceptsLink: () => false,
  },
  JourneyV4Home: {
    screen: lazyScreen(() => import('./JourneyMapExample')),
    options: appStackNavigationOptions(({ route }) => ({
      title: text(route.params?.title) ?? '',
      dark: true,
      float: true,
      headerLeft: null,
      headerShown: route.params?.headerShown === true,
    })),
    acceptsLink: () => false,
  },
};
