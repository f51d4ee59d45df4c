import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';

/** The screens of the manual records. */
export const RecordsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('RecordsList', 'RecordsHome', 'AddRecord', 'ScaleReport'));
  },
};
