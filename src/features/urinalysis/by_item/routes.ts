import type { ToiletDevice } from '../../toilets/ToiletDevice';
import type { UrineTestItem } from '../../toilets/toiletRecords';

export interface TestByItemRoutes {
  ToiletUrinalysisHome: undefined;
  ToiletUrinalysisProgress: {
    /** Without an item, the running test tells what it is. */
    urineItem?: UrineTestItem | false;
    /** The start of the test to follow, where that is known. */
    actionId?: string;
    /** The newest report before the test, or null when there was none. Unless given, that is the newest one now. */
    reportBefore?: string | null;
  };
  ToiletUrinalysisTriggerSelect: {
    device: ToiletDevice;
    /** Gets the choice. The sheet closes once this has completed. */
    onSelect: (item: UrineTestItem) => unknown;
  };
  /** `id` of a test that a toilet can make. */
  TestItemIntro: { id: string; name: string };
  ToiletUrinalysisErrorHint: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends TestByItemRoutes {}
  }
}
