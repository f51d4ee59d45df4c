import { CalendarBundle } from '../features/calendar/CalendarBundle';
import { ConsultationBundle } from '../features/consultation/ConsultationBundle';
import { MeasuringDevicesBundle } from '../features/devices/measuring/MeasuringDevicesBundle';
import { DevicesBundle } from '../features/devices/toilet/DevicesBundle';
import { DocumentsBundle } from '../features/documents/DocumentsBundle';
import { HealthScreeningBundle } from '../features/evaluations/HealthScreeningBundle';
import { PlantGameBundle } from '../features/game/PlantGameBundle';
import { HealthDataBundle } from '../features/health_data/HealthDataBundle';
import { HealthLineBundle } from '../features/home/HealthLineBundle';
import { HealthBundle } from '../features/journeys/HealthBundle';
import { MessageCenterBundle } from '../features/messages/MessageCenterBundle';
import { PersonalCentreBundle } from '../features/mine/PersonalCentreBundle';
import { RecordsBundle } from '../features/records/RecordsBundle';
import { TestByItemBundle } from '../features/urinalysis/by_item/TestByItemBundle';
import { QrTestBundle } from '../features/urinalysis/public_toilets/QrTestBundle';
import { ResultsBundle } from '../features/urinalysis/results/ResultsBundle';
import type { FeatureBundle } from '../navigation/Hooks';

/** Every feature of the app, in the order in which their hooks are called. */
export const features: readonly FeatureBundle[] = [
  HealthDataBundle,
  ResultsBundle,
  DocumentsBundle,
  HealthScreeningBundle,
  PersonalCentreBundle,
  DevicesBundle,
  MeasuringDevicesBundle,
  ConsultationBundle,
  MessageCenterBundle,
  PlantGameBundle,
  QrTestBundle,
  TestByItemBundle,
  HealthBundle,
  HealthLineBundle,
  CalendarBundle,
  RecordsBundle,
];
