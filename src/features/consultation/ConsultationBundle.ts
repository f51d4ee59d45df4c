import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';

/** The screens of the conversations with doctors and family. */
export const ConsultationBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(
      comingRoutes('Conversation', 'NewConversation', 'UrinalysisSending', 'NewUrinalysisSending', 'ConvDetail', 'DoctorDetail'),
    );
  },
};
