import { CalendarBundle } from '../features/calendar/CalendarBundle';
import { ConsultationBundle } from '../features/consultation/ConsultationBundle';
import { DocumentsBundle } from '../features/documents/DocumentsBundle';
import { HealthScreeningBundle } from '../features/evaluations/HealthScreeningBundle';
import { FamilyBundle } from '../features/family/FamilyBundle';
import { PlantGameBundle } from '../features/game/PlantGameBundle';
import { HealthBundle } from '../features/journeys/HealthBundle';
import { kitExamplesRoutes } from '../features/kit_examples/kitExamplesRoutes';
import { HealthDataBundle } from '../features/measurements/HealthDataBundle';
import { MeasuringDevicesBundle } from '../features/measuring_devices/MeasuringDevicesBundle';
import { MessageCenterBundle } from '../features/messages/MessageCenterBundle';
import { PersonalCentreBundle } from '../features/mine/PersonalCentreBundle';
import { OrdersBundle } from '../features/orders/OrdersBundle';
import { RecordsBundle } from '../features/records/RecordsBundle';
import { HealthLineBundle } from '../features/spectrum/HealthLineBundle';
import { PartnerVisitsBundle } from '../features/spectrum/PartnerVisitsBundle';
import { DevicesBundle } from '../features/toilets/DevicesBundle';
import { TestByChipBundle } from '../features/urinalysis/by_chip/TestByChipBundle';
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
  OrdersBundle,
  FamilyBundle,
  DevicesBundle,
  MeasuringDevicesBundle,
  ConsultationBundle,
  MessageCenterBundle,
  PlantGameBundle,
  QrTestBundle,
  TestByChipBundle,
  TestByItemBundle,
  HealthBundle,
  HealthLineBundle,
  PartnerVisitsBundle,
  CalendarBundle,
  RecordsBundle,
  { onAppCreate: ({ routes }) => routes.register(kitExamplesRoutes) },
];
