/*
 * Names the parameters that the screens of the consultations take, and merges them into React
 * Navigation's global list of routes, so that calls of `navigate` are checked against them.
 */
import type { ConvDetails, DoctorDetail } from './convDetails';

export interface ConsultationRoutes {
  Conversation: { clinicId: string; clinicName?: string };
  /** Without a conversation, the one with the experts. */
  NewConversation: { convId?: string } | undefined;
  UrinalysisSending: undefined;
  /**
   * The type promises no more than an object; the screen itself tests what it was given.
   */
  NewUrinalysisSending: { messenger: object };
  ConvDetail: { details: ConvDetails };
  DoctorDetail: { detail: DoctorDetail };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ConsultationRoutes {}
  }
}
