import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import { bloodGlucoseRoutes } from './blood_glucose/bloodGlucoseRoutes';
import { bloodPressureRoutes } from './blood_pressure/bloodPressureRoutes';
import { bodyMeasurementsRoutes } from './body_measurements/bodyMeasurementsRoutes';
import type { HealthDataRoutes } from './routes';

export const HealthDataBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<HealthDataRoutes>({
      HealthDataHome: {
        screen: lazyScreen(() => import('./HealthDataHome')),
        options: appStackNavigationOptions({ title: '数据', float: true }),
      },
      ...bloodPressureRoutes,
      ...bloodGlucoseRoutes,
      ...bodyMeasurementsRoutes,
    });
  },
};
