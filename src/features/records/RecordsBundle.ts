/*
 * Registers the record screens with the app's routes when onAppCreate runs. Their modules sit
 * behind dynamic imports, and darkScreen builds the header options of each.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { text } from '../../ground/readers';
import { appStackNavigationOptions, type HeaderWishes } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { RecordRoutes } from './routes';
import { weekHeader } from './weeks/weekHeader';

/**
 * A title in the route params wins over usualTitle. The result of more is spread last, so it can
 * override the title, dark and showBorder. Without a usual title, as for AddRecord, the caller has
 * to pass one or the header stays blank.
 */
const darkScreen = (usualTitle = '', more?: (params?: Record<string, unknown>) => HeaderWishes) =>
  appStackNavigationOptions(({ route }) => ({
    title: text(route.params?.title) ?? usualTitle,
    dark: true,
    showBorder: false,
    ...more?.(route.params),
  }));

export const RecordsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<RecordRoutes>({
      RecordsList: { screen: lazyScreen(() => import('./list/RecordsList')), options: darkScreen('记录') },
      RecordsHome: { screen: lazyScreen(() => import('./weeks/RecordsHome')), options: darkScreen('记录', weekHeader) },
      AddRecord: { screen: lazyScreen(() => import('./forms/AddRecord')), options: darkScreen() },
      ScaleReport: { screen: lazyScreen(() => import('./scale_report/ScaleReport')), options: darkScreen('体重数据') },
    });
  },
};
