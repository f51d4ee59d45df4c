/*
 * Registers five health screens with the app's routes when the app is created. Each screen's
 * module sits behind an import function, so this bundle doesn't pull it in itself. Titles are
 * fixed, except that the banner screen takes its title from the data it is opened with, or shows
 * none.
 */
import { IconNames } from '../../common/components/icons/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { anyRecord, text } from '../../ground/readers';
import { isOwnPage } from '../../ground/requests';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { HealthScreeningRoutes } from './routes';

/**
 * Shared by the sickness list and the sickness detail, so a change here alters both.
 */
const onDark = appStackNavigationOptions({ title: '', float: true, dark: true, showBorder: false });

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
      HealthRank: {
        screen: lazyScreen(() => import('./screening/HealthRank')),
        options: appStackNavigationOptions({ title: '健康排名', float: true, showBorder: false }),
      },
      HealthSicknessListScreen: { screen: lazyScreen(() => import('./screening/HealthSicknessList')), options: onDark },
      SicknessDetailScreen: { screen: lazyScreen(() => import('./screening/SicknessDetail')), options: onDark },
      BannerScreen: {
        screen: lazyScreen(() => import('./screening/BannerScreen')),
        options: appStackNavigationOptions(({ route }) => ({ title: text(anyRecord(route.params?.data).title) ?? '' })),
        // A link without data is accepted. One that brings data must have a path that isOwnPage
        // accepts.
        acceptsLink: ({ data }) => !data || isOwnPage(anyRecord(data).path),
      },
    });
  },
};
