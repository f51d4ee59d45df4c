export interface ConsultationRoutes {
  Conversation: object | undefined;
  NewConversation: object | undefined;
  UrinalysisSending: object | undefined;
  NewUrinalysisSending: object | undefined;
  ConvDetail: object | undefined;
  DoctorDetail: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ConsultationRoutes {}
  }
}
