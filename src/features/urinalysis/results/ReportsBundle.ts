import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../../navigation/Hooks';
import { comingRoutes } from '../../../navigation/comingRoutes';
import type { ReportRoutes } from './routes';

/** The screens of the test reports. */
export const ReportsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<ReportRoutes>({
      HealthMonitor: {
        screen: lazyScreen(() => import('./monitoring/HealthMonitor')),
        options: appStackNavigationOptions({ title: '', float: true, headerLeft: null }),
      },
      ...comingRoutes('TestReport', 'UrinalysisReport', 'ResultData'),
    });
  },
};
