/*
 * Registers four message routes when the app is created, each built by `comingRoutes` from its
 * name alone.
 */
import type { FeatureBundle } from '../app/Hooks';
import { comingRoutes } from '../app/navigation/comingRoutes';

/** The screens of the message centre. */
export const MessageCenterBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('MessageCenter', 'DefaultMessageBox', 'MessageServiceScreen', 'MessageContentScreen'));
  },
};
