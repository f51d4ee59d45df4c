import type { FeatureBundle } from '../../../navigation/Hooks';
import { comingRoutes } from '../../../navigation/comingRoutes';
import type { ReportRoutes } from './routes';

/** The screens of the test reports. */
export const ReportsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<ReportRoutes>(comingRoutes('TestReport', 'UrinalysisReport', 'ResultData'));
  },
};
