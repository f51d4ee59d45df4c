import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import { homeHeaderOptions } from '../home/shared/homeHeaderOptions';
import type { HealthLineRoutes } from './routes';

/** Lies over the light of the page; only its ground fades in. */
const detailHeader = (title: string) => appStackNavigationOptions({ title, float: true, animateElements: ['background'] });

export const HealthLineBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<HealthLineRoutes>({
      IndexChart: {
        screen: lazyScreen(() => import('../../health_data/charts/IndexChart')),
        options: appStackNavigationOptions({ title: '' }),
      },
      ExternalChart: {
        screen: lazyScreen(() => import('../../health_data/charts/ExternalChart')),
        options: appStackNavigationOptions({ title: '' }),
      },
      HealthDnaIntro: {
        screen: lazyScreen(() => import('./screens/HealthDnaIntro')),
        options: appStackNavigationOptions({ title: '', showBorder: false }),
      },
      HealthDnaList: {
        screen: lazyScreen(() => import('./screens/HealthDnaList')),
        options: appStackNavigationOptions({ title: 'DNA报告列表' }),
      },
      HealthDnaDetail: {
        screen: lazyScreen(() => import('./screens/HealthDnaDetail')),
        options: appStackNavigationOptions({ title: 'DNA报告' }),
      },
      IndexDetail: {
        screen: lazyScreen(() => import('./screens/IndexDetail')),
        options: detailHeader('指标详情'),
      },
      HealthRiskDetail: {
        screen: lazyScreen(() => import('./screens/HealthRiskDetail')),
        options: detailHeader('状态详情'),
      },
      EnvironmentDetail: {
        screen: lazyScreen(() => import('./screens/EnvironmentDetail')),
        options: detailHeader('环境详情'),
      },
      // The same as the tab, above whatever a link finds open.
      HealthLine: {
        screen: lazyScreen(() => import('./screens/HealthLine')),
        options: homeHeaderOptions({ title: '光谱', float: true, headerLeft: undefined }),
      },
    });
  },
};
