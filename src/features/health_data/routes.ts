import type { ReadingInputParams } from './shared/readings/ReadingForm';

export interface HealthDataRoutes {
  HealthDataHome: undefined;
  /** Other screens hand over what they opened it from, which it does not need. */
  BloodPressureDetail: object | undefined;
  BloodPressureHistory: undefined;
  BloodPressureInput: ReadingInputParams;
  BodyMeasurementsDetail: object | undefined;
  BodyMeasurementsCreate: object | undefined;
  BloodGlucoseDetail: object | undefined;
  BloodGlucoseHistory: object | undefined;
  BloodGlucoseInput: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthDataRoutes {}
  }
}
