import type { ToiletDevice } from '../../devices/toilet/ToiletDevice';
import type { UrineTestItem } from '../../devices/toilet/toiletRecords';

export interface TestByItemRoutes {
  ToiletUrinalysisHome: undefined;
  /** Without an item, the running test tells what it is. */
  ToiletUrinalysisProgress: { urineItem?: UrineTestItem | false };
  ToiletUrinalysisTriggerSelect: {
    device: ToiletDevice;
    /** Gets the choice. The sheet closes once this has completed. */
    onSelect: (item: UrineTestItem) => unknown;
  };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends TestByItemRoutes {}
  }
}
