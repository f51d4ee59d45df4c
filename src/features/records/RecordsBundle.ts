import { lazyScreen } from '../../common/lazyScreen';
import { text } from '../../ground/readers';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { RecordRoutes } from './routes';

/** The screens of the records are dark. */
const darkScreen = (usualTitle = '') =>
  appStackNavigationOptions(({ route, theme }) => ({
    title: text(route.params?.title) ?? usualTitle,
    dark: true,
    showBorder: false,
    cardStyle: { backgroundColor: theme.colors.dark },
  }));

/** The screens of the manual records. */
export const RecordsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<RecordRoutes>({
      ...comingRoutes('RecordsHome'),
      RecordsList: { screen: lazyScreen(() => import('./list/RecordsList')), options: darkScreen('记录') },
      AddRecord: { screen: lazyScreen(() => import('./forms/AddRecord')), options: darkScreen() },
      ScaleReport: { screen: lazyScreen(() => import('./scale_report/ScaleReport')), options: darkScreen('体重数据') },
    });
  },
};
