import { bloodGlucosePannel } from '../features/health_data/blood_glucose/BloodGlucosePannelModel';
import { bloodPressurePannel } from '../features/health_data/blood_pressure/BloodPressurePannelModel';
import { bodyMeasurementsPannel } from '../features/health_data/body_measurements/BodyMeasurementsPannelModel';
import { comingPannel, comingResultPannel } from '../features/health_data/pannels/comingPannels';
import { fixTimeRecordPannel } from '../features/health_data/pannels/FixTimeRecordPannelModel';
import { toiletEcgPannel } from '../features/health_data/pannels/ToiletEcgPannelModel';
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
  comingResultPannel('fat_scale_data'),
  comingResultPannel('heart_rate'),
  comingResultPannel('blood_oxygen'),
  comingPannel('records_drinking'),
  comingPannel('records_medical'),
  comingPannel('sleep_report'),
] as const;

/** The model behind each panel id. */
export type PannelModels = {
  [Pannel in (typeof pannels)[number] as Pannel['id']]: InstanceType<Pannel['PannelModel']>;
};
