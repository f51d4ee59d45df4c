import { TransitionPresets } from '@react-navigation/stack';

import { IconNames } from '../../../common/components/icons/Icon';
import { lazyScreen } from '../../../common/lazyScreen';
import { text } from '../../../ground/readers';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../../navigation/Hooks';
import { ScanButton } from '../../scanner/shared/ScanButton';
import { urineTestItem } from '../../toilets/toiletRecords';
import type { TestByItemRoutes } from './routes';

/** The screens on which people choose a test of their toilet, and follow it. */
export const TestByItemBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<TestByItemRoutes>({
      ToiletUrinalysisHome: {
        screen: lazyScreen(() => import('./home/ToiletUrinalysisHome')),
        options: appStackNavigationOptions({
          title: '检测',
          float: true,
          animateElements: ['background'],
          headerLeft: null,
          headerRight: ScanButton,
        }),
      },
      ToiletUrinalysisProgress: {
        screen: lazyScreen(() => import('./progress/ToiletUrinalysisProgress')),
        options: appStackNavigationOptions(({ route }) => ({ title: urineTestItem(route.params?.urineItem)?.name ?? '' })),
      },
      ToiletUrinalysisTriggerSelect: {
        screen: lazyScreen(() => import('./choice/ToiletUrinalysisTriggerSelect')),
        options: appStackNavigationOptions({
          title: '选择检测项目',
          backIcon: IconNames.CLOSE,
          showBorder: false,
          ...TransitionPresets.ModalSlideFromBottomIOS,
        }),
      },
      TestItemIntro: {
        screen: lazyScreen(() => import('./choice/TestItemIntro')),
        options: appStackNavigationOptions(({ route }) => ({ title: text(route.params?.name), showBorder: false })),
      },
      ToiletUrinalysisErrorHint: {
        screen: lazyScreen(() => import('../testing/ToiletUrinalysisErrorHint')),
        options: appStackNavigationOptions({
          title: '没有检测结果的原因',
          backIcon: IconNames.CLOSE,
          ...TransitionPresets.ModalSlideFromBottomIOS,
        }),
      },
    });
  },
};
