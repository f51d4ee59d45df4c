import type { ConvDetails, DoctorDetail } from './convDetails';

export interface ConsultationRoutes {
  Conversation: object | undefined;
  /** Without a conversation, the one with the experts. */
  NewConversation: { convId?: string } | undefined;
  UrinalysisSending: object | undefined;
  NewUrinalysisSending: { messenger: object };
  ConvDetail: { details: ConvDetails };
  DoctorDetail: { detail: DoctorDetail };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ConsultationRoutes {}
  }
}
