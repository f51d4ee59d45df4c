import type { StartFailure } from '../testing/startFailure';

export interface TestByChipRoutes {
  ToiletUrinalysisTrigger: undefined;
  ToiletUrinalysisTriggerResult: {
    /** Closes it, and the screen on which the test was started. */
    goHome: () => void;
    /** Absent after a start that has succeeded. */
    error?: StartFailure;
  };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends TestByChipRoutes {}
  }
}
