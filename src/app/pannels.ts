/*
 * Lists the kinds of health data and derives from that list a type that leads from a pannel's id
 * to its model. A new kind needs only an entry in the list, at the place where it is to be made,
 * and the type follows.
 */
import { bloodGlucosePannel } from '../features/measurements/blood_glucose/BloodGlucosePannelModel';
import { bloodPressurePannel } from '../features/measurements/blood_pressure/BloodPressurePannelModel';
import { bodyMeasurementsPannel } from '../features/measurements/body_measurements/BodyMeasurementsPannelModel';
import { drinkingRecordsPannel, medicalRecordsPannel } from '../features/records/pannels/RecordsPannelModel';
import { sleepReportPannel } from '../features/records/pannels/SleepReportPannelModel';
import { testReportPannel } from '../features/urinalysis/results/reports/TestReportPannelModel';
import { toiletUrinalysisPannel } from '../features/urinalysis/results/ToiletUrinalysisPannelModel';
import { bloodOxygenPannel } from '../health_data/pannels/BloodOxygenPannelModel';
import { fatScaleDataPannel } from '../health_data/pannels/FatScaleDataPannelModel';
import { fixTimeRecordPannel } from '../health_data/pannels/FixTimeRecordPannelModel';
import { heartRatePannel } from '../health_data/pannels/HeartRatePannelModel';
import { toiletEcgPannel } from '../health_data/pannels/ToiletEcgPannelModel';

/** Every kind of health data, in the order in which they are made. */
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
  /**
   * Walks through the union of the list's entries, with each id as key and an instance of its
   * PannelModel as value. This relies on the list's "as const", which keeps the entries' separate
   * types, and on ids with literal types: a plain string would merge the keys.
   */
  [Pannel in (typeof pannels)[number] as Pannel['id']]: InstanceType<Pannel['PannelModel']>;
};
