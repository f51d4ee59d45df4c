/*
 * Registers the health data screens with the app's routes when the app is created. The home screen
 * is imported through a function, so its module is not loaded by this one; the blood pressure
 * routes are spread in, and comingRoutes supplies entries for names given only as strings.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';
import { bloodPressureRoutes } from './blood_pressure/bloodPressureRoutes';
import type { HealthDataRoutes } from './routes';

/** The screens of the health data. */
export const HealthDataBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // All of this is one object, so a name that appears twice would silently keep the later entry.
    routes.register<HealthDataRoutes>({
      HealthDataHome: {
        screen: lazyScreen(() => import('./screens/HealthDataHome')),
        options: appStackNavigationOptions({ title: '数据', float: true }),
      },
      ...bloodPressureRoutes,
      ...comingRoutes(
        'BodyMeasurementsDetail',
        'BodyMeasurementsCreate',
        'BloodGlucoseDetail',
        'BloodGlucoseHistory',
        'BloodGlucoseInput',
      ),
    });
  },
};
