import type { RouteName } from '../../../../navigation/routeTypes';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';

/** A line that says why nothing can be started now or, for a chip, what is left of it. */
export interface TestState {
  text: string;
  /** Only then it stands in nobody's way. */
  available?: boolean;
  /** Where people can do something about it. */
  navigation?: { text: string; screen: RouteName; params?: { device: ToiletDevice } };
}

export abstract class TestAvailability {
  abstract get states(): readonly TestState[];

  get available() {
    return this.states.every(({ available }) => available);
  }
}

/** Those that apply. */
export const statesOf = (...states: (TestState | false)[]) => states.filter((state) => state !== false);
