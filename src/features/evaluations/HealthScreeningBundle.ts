import { IconNames } from '../../common/components/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { HealthScreeningRoutes } from './routes';

export const HealthScreeningBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<HealthScreeningRoutes>({
      HealthTest: {
        screen: lazyScreen(() => import('../urinalysis/testing/shared/HealthTest')),
        options: appStackNavigationOptions({
          title: '检测',
          dark: true,
          showBorder: false,
          backIcon: IconNames.CLOSE,
          presentation: 'modal',
          animation: 'slide_from_bottom',
        }),
      },
      ...comingRoutes('HealthRank', 'HealthSicknessListScreen', 'SicknessDetailScreen', 'BannerScreen'),
    });
  },
};
