import { CommonActions, StackRouter } from '@react-navigation/routers';
import { expect, test } from 'vitest';

import { goBackFrom } from './goBackFrom';
import { returnToOpenScreens } from './returnToOpenScreens';

const names = ['UserRoot', 'Orders', 'Payment'];
const options = { routeNames: names, routeParamList: {}, routeGetIdList: {} };
const router = { ...StackRouter({}), ...returnToOpenScreens(StackRouter({}) as never) } as ReturnType<typeof StackRouter>;
type State = ReturnType<typeof router.getInitialState>;

const open = (state: State, name: string) => router.getStateForAction(state, CommonActions.navigate(name), options) as State;
const deep = names.slice(1).reduce(open, router.getInitialState(options));
const shown = (state: State) => state.routes.map(({ name }) => name);

test('opening a screen that is open goes back to it', () => {
  expect(shown(deep)).toEqual(names);
  expect(shown(open(deep, 'Orders'))).toEqual(['UserRoot', 'Orders']);
});

test('going back from a key closes that screen and all above it, once', () => {
  const backFrom = (state: State, key: string) => {
    let after = state;
    const dispatch = (action: (state: State) => object) =>
      void (after = router.getStateForAction(state, action(state) as never, options) as State);
    goBackFrom({ dispatch } as never, key);
    return after;
  };
  const [first, orders] = deep.routes;
  const left = backFrom(deep, orders!.key);
  expect(shown(left)).toEqual(['UserRoot']);
  expect(left.index).toBe(0);
  expect(backFrom(left, orders!.key)).toBe(left);
  expect(backFrom(deep, first!.key)).toBe(deep);
});
