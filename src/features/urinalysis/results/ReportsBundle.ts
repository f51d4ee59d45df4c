/*
 * Registers result screens when the app is created: the shared resultRoutes, a lazily loaded
 * HealthMonitor without a left header button, and what comingRoutes makes for three report names.
 * Later entries win, so a name also found in resultRoutes is replaced here.
 */
import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../../navigation/Hooks';
import { comingRoutes } from '../../../navigation/comingRoutes';
import { resultRoutes } from './resultRoutes';
import type { ReportRoutes, ResultRoutes } from './routes';

/** The screens of what tests bring: values and reports. */
export const ReportsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<ReportRoutes & ResultRoutes>({
      ...resultRoutes,
      HealthMonitor: {
        screen: lazyScreen(() => import('./monitoring/HealthMonitor')),
        options: appStackNavigationOptions({ title: '', float: true, headerLeft: null }),
      },
      ...comingRoutes('TestReport', 'UrinalysisReport', 'ResultData'),
    });
  },
};
