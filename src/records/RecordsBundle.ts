import type { FeatureBundle } from '../app/Hooks';
import { comingRoutes } from '../app/navigation/comingRoutes';

/** The screens of the manual records. */
export const RecordsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('RecordsList', 'RecordsHome', 'AddRecord', 'ScaleReport'));
  },
};
