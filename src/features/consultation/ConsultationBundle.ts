import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { ConsultationRoutes } from './routes';

const darkHeader = { dark: true, showBorder: false };

export const ConsultationBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<ConsultationRoutes>({
      NewConversation: {
        screen: lazyScreen(() => import('./screens/NewConversation')),
        options: appStackNavigationOptions({ title: '咨询专家' }),
      },
      Conversation: {
        screen: lazyScreen(() => import('./screens/ClinicConversation')),
        options: appStackNavigationOptions({ title: '咨询专家' }),
      },
      ConvDetail: {
        screen: lazyScreen(() => import('./screens/ConvDetail')),
        options: appStackNavigationOptions({ title: '群详情', ...darkHeader }),
      },
      DoctorDetail: {
        screen: lazyScreen(() => import('./screens/DoctorDetail')),
        options: appStackNavigationOptions({ title: '', ...darkHeader }),
      },
      UrinalysisSending: {
        screen: lazyScreen(() => import('./screens/UrinalysisSending')),
        options: appStackNavigationOptions({ title: '我的最近检测' }),
      },
      NewUrinalysisSending: {
        screen: lazyScreen(() => import('./screens/NewUrinalysisSending')),
        options: appStackNavigationOptions({ title: '我的最近检测' }),
      },
    });
  },
};
