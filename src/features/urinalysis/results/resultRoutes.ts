import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import type { RouteMap } from '../../../navigation/RouteRegistry';
import type { ResultRoutes } from './routes';

export const resultRoutes: RouteMap<keyof ResultRoutes> = {
  ToiletUrinalysisDetail: {
    screen: lazyScreen(() => import('./records/ToiletUrinalysisDetail')),
    options: appStackNavigationOptions({ title: '尿液检测', showBorder: false }),
  },
  ToiletUrinalysisRecord: {
    screen: lazyScreen(() => import('./records/ToiletUrinalysisRecord')),
    options: appStackNavigationOptions({ title: '尿液检测' }),
  },
  ToiletUrinalysisIndexDetail: {
    screen: lazyScreen(() => import('./indices/ToiletUrinalysisIndexDetail')),
    options: appStackNavigationOptions({ title: '' }),
  },
  ToiletUrinalysisIndexHistory: {
    screen: lazyScreen(() => import('./indices/ToiletUrinalysisIndexHistory')),
    options: appStackNavigationOptions({ title: '' }),
  },
  IndexDescription: {
    screen: lazyScreen(() => import('./indices/IndexDescription')),
    options: appStackNavigationOptions({ title: '', float: true }),
  },
};
