import { CalendarBundle } from '../calendar/CalendarBundle';
import { ConsultationBundle } from '../consultation/ConsultationBundle';
import { MessageCenterBundle } from '../consultation/MessageCenterBundle';
import { MeasuringDevicesBundle } from '../devices/measuring/MeasuringDevicesBundle';
import { DevicesBundle } from '../devices/toilet/DevicesBundle';
import { DocumentsBundle } from '../documents/DocumentsBundle';
import { HealthScreeningBundle } from '../evaluations/HealthScreeningBundle';
import { PlantGameBundle } from '../game/PlantGameBundle';
import { HealthDataBundle } from '../health_data/HealthDataBundle';
import { HealthLineBundle } from '../home/HealthLineBundle';
import { HealthBundle } from '../journeys/HealthBundle';
import { PersonalCentreBundle } from '../mine/PersonalCentreBundle';
import { RecordsBundle } from '../records/RecordsBundle';
import { QrTestBundle } from '../urinalysis/testing/QrTestBundle';
import { Hooks } from './Hooks';

/** Every feature of the app, in the order in which their hooks are called. */
export const featureHooks = new Hooks([
  HealthDataBundle,
  DocumentsBundle,
  HealthScreeningBundle,
  PersonalCentreBundle,
  DevicesBundle,
  MeasuringDevicesBundle,
  ConsultationBundle,
  MessageCenterBundle,
  PlantGameBundle,
  QrTestBundle,
  HealthBundle,
  HealthLineBundle,
  CalendarBundle,
  RecordsBundle,
]);
