/*
 * Registers the routes of the message center when the app is created. Each screen's module is
 * imported inside a function, so it loads when that function is called and not with this bundle.
 * Titles are either fixed or taken from the params of the route.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { isOwnPage } from '../../ground/requests';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { MessageRoutes } from './routes';

const darkHeader = { dark: true, showBorder: false };
/**
 * A route opened without params or without a title gets an empty header title.
 */
const titleOf = ({ route }: { route: { params?: { title?: string } } }) => ({ title: route.params?.title ?? '' });

export const MessageCenterBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<MessageRoutes>({
      MessageCenter: {
        screen: lazyScreen(() => import('./screens/MessageCenterScreen')),
        options: appStackNavigationOptions({ title: '消息', float: true, animateElements: ['background'], ...darkHeader }),
      },
      DefaultMessageBox: {
        screen: lazyScreen(() => import('./shared/DefaultMessageBox')),
        options: appStackNavigationOptions(titleOf),
      },
      MessageServiceScreen: {
        screen: lazyScreen(() => import('./screens/MessageServiceScreen')),
        options: appStackNavigationOptions((screen) => ({ ...titleOf(screen), ...darkHeader })),
      },
      MessageContentScreen: {
        screen: lazyScreen(() => import('./screens/MessageContentScreen')),
        // A link may open this screen only if isOwnPage accepts its url.
        acceptsLink: ({ url }) => isOwnPage(url),
        options: appStackNavigationOptions(titleOf),
      },
    });
  },
};
