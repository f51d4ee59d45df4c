import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { MessageRoutes } from './routes';

const darkHeader = { dark: true, showBorder: false };

export const MessageCenterBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<MessageRoutes>({
      ...comingRoutes('DefaultMessageBox', 'MessageContentScreen'),
      MessageCenter: {
        screen: lazyScreen(() => import('./screens/MessageCenterScreen')),
        options: appStackNavigationOptions({ title: '消息', ...darkHeader }),
      },
      MessageServiceScreen: {
        screen: lazyScreen(() => import('./screens/MessageServiceScreen')),
        options: appStackNavigationOptions(({ route }) => ({ title: route.params?.title ?? '', ...darkHeader })),
      },
    });
  },
};
