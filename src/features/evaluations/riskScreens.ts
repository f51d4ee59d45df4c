import { lazyScreen } from '../../common/lazyScreen';
import { anyRecord, text } from '../../ground/readers';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { RouteMap } from '../../navigation/RouteRegistry';

/** The screens of the indices and risks that the server assesses. */
export const riskScreens: RouteMap<'IndicatorDetail' | 'RiskDetail'> = {
  IndicatorDetail: {
    screen: lazyScreen(() => import('./risks/IndicatorDetail')),
    options: appStackNavigationOptions(({ route }) => ({
      title: text(anyRecord(anyRecord(route.params?.indicator).content).name) ?? '',
      float: true,
    })),
  },
  RiskDetail: {
    screen: lazyScreen(() => import('./risks/RiskDetail')),
    options: appStackNavigationOptions({ title: '', float: true }),
  },
};
