import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { ConsultationRoutes } from './routes';

export const ConsultationBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<ConsultationRoutes>(
      comingRoutes('Conversation', 'NewConversation', 'UrinalysisSending', 'NewUrinalysisSending', 'ConvDetail', 'DoctorDetail'),
    );
  },
};
