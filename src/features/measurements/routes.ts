import type { ReadingInputParams } from '../../health_data/readings/ReadingForm';
import type { BodyMeasurementsCreateParams } from './body_measurements/BodyMeasurementsCreate';

export interface HealthDataRoutes {
  HealthDataHome: undefined;
  /** Other screens hand over what they opened it from, which it does not need. */
  BloodPressureDetail: object | undefined;
  BloodPressureHistory: undefined;
  BloodPressureInput: ReadingInputParams;
  BodyMeasurementsDetail: undefined;
  BodyMeasurementsCreate: BodyMeasurementsCreateParams | undefined;
  /** As with blood pressure. */
  BloodGlucoseDetail: object | undefined;
  BloodGlucoseHistory: undefined;
  BloodGlucoseInput: ReadingInputParams;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthDataRoutes {}
  }
}
