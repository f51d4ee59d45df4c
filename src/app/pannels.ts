import { bloodGlucosePannel } from '../features/health_data/blood_glucose/BloodGlucosePannelModel';
import { bloodPressurePannel } from '../features/health_data/blood_pressure/BloodPressurePannelModel';
import { bodyMeasurementsPannel } from '../features/health_data/body_measurements/BodyMeasurementsPannelModel';
import { bloodOxygenPannel } from '../features/health_data/pannels/BloodOxygenPannelModel';
import { fatScaleDataPannel } from '../features/health_data/pannels/FatScaleDataPannelModel';
import { fixTimeRecordPannel } from '../features/health_data/pannels/FixTimeRecordPannelModel';
import { heartRatePannel } from '../features/health_data/pannels/HeartRatePannelModel';
import { toiletEcgPannel } from '../features/health_data/pannels/ToiletEcgPannelModel';
import { drinkingRecordsPannel, medicalRecordsPannel } from '../features/records/pannels/RecordsPannelModel';
import { sleepReportPannel } from '../features/records/pannels/SleepReportPannelModel';
import { testReportPannel } from '../features/urinalysis/results/reports/TestReportPannelModel';
import { toiletUrinalysisPannel } from '../features/urinalysis/results/ToiletUrinalysisPannelModel';

/** Every kind of health data, in the order in which they start. */
export const pannels = [
  toiletUrinalysisPannel,
  bloodPressurePannel,
  bodyMeasurementsPannel,
  bloodGlucosePannel,
  testReportPannel,
  fixTimeRecordPannel,
  toiletEcgPannel,
  fatScaleDataPannel,
  heartRatePannel,
  bloodOxygenPannel,
  drinkingRecordsPannel,
  medicalRecordsPannel,
  sleepReportPannel,
] as const;

/** The model behind each panel id. */
export type PannelModels = {
  [Pannel in (typeof pannels)[number] as Pannel['id']]: InstanceType<Pannel['PannelModel']>;
};
