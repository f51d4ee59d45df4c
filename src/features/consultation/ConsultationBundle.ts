import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { ConsultationRoutes } from './routes';

/** The screens of the conversations with doctors and family. */
export const ConsultationBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<ConsultationRoutes>(
      comingRoutes('Conversation', 'NewConversation', 'UrinalysisSending', 'NewUrinalysisSending', 'ConvDetail', 'DoctorDetail'),
    );
  },
};
