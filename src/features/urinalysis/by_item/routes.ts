import type { ToiletDevice } from '../../toilets/ToiletDevice';
import type { UrineTestItem } from '../../toilets/toiletRecords';
import type { StartFailure } from './start/startFailure';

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
  ToiletUrinalysisTrigger: undefined;
  ToiletUrinalysisTriggerResult: {
    /** Closes it, and the screen on which the test was started. */
    goHome: () => void;
    /** Absent after a start that has succeeded. */
    error?: StartFailure;
  };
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
