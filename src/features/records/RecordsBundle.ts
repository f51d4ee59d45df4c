import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { RecordRoutes } from './routes';

/** The screens of the manual records. */
export const RecordsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<RecordRoutes>(comingRoutes('RecordsList', 'RecordsHome', 'AddRecord', 'ScaleReport'));
  },
};
