import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { RecordRoutes } from './routes';

/** The screens of the manual records. */
export const RecordsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<RecordRoutes>({
      ...comingRoutes('RecordsHome', 'AddRecord'),
      RecordsList: {
        screen: lazyScreen(() => import('./list/RecordsList')),
        options: appStackNavigationOptions({ title: '记录', dark: true, showBorder: false }),
      },
      ScaleReport: {
        screen: lazyScreen(() => import('./scale_report/ScaleReport')),
        options: appStackNavigationOptions({ title: '体重数据', dark: true, showBorder: false }),
      },
    });
  },
};
