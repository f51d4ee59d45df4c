export interface HealthDataRoutes {
  ToiletUrinalysisHome: object | undefined;
  HealthDataHome: object | undefined;
  IndexDescription: object | undefined;
  ToiletUrinalysisDetail: object | undefined;
  ToiletUrinalysisRecord: object | undefined;
  ToiletUrinalysisTrigger: object | undefined;
  ToiletUrinalysisTriggerSelect: object | undefined;
  ToiletUrinalysisTriggerResult: object | undefined;
  ToiletUrinalysisIndexDetail: object | undefined;
  ToiletUrinalysisIndexHistory: object | undefined;
  ToiletUrinalysisErrorHint: object | undefined;
  TestItemIntro: object | undefined;
  BloodPressureDetail: object | undefined;
  BloodPressureHistory: object | undefined;
  BloodPressureInput: object | undefined;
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
