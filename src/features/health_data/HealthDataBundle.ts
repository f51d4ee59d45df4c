import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { HealthDataRoutes } from './routes';

/** The screens of the health data. */
export const HealthDataBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<HealthDataRoutes>(
      comingRoutes(
        'ToiletUrinalysisHome',
        'HealthDataHome',
        'IndexDescription',
        'ToiletUrinalysisDetail',
        'ToiletUrinalysisRecord',
        'ToiletUrinalysisTrigger',
        'ToiletUrinalysisTriggerSelect',
        'ToiletUrinalysisTriggerResult',
        'ToiletUrinalysisIndexDetail',
        'ToiletUrinalysisIndexHistory',
        'ToiletUrinalysisErrorHint',
        'TestItemIntro',
        'BloodPressureDetail',
        'BloodPressureHistory',
        'BloodPressureInput',
        'BodyMeasurementsDetail',
        'BodyMeasurementsCreate',
        'BloodGlucoseDetail',
        'BloodGlucoseHistory',
        'BloodGlucoseInput',
      ),
    );
  },
};
