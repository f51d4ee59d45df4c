import { CommonActions, StackRouter } from '@react-navigation/routers';
import { expect, test } from 'vitest';

import { returnToOpenScreens } from './returnToOpenScreens';

test('opening a screen that is open goes back to it', () => {
  const names = ['UserRoot', 'Orders', 'Payment'];
  const options = { routeNames: names, routeParamList: {}, routeGetIdList: {} };
  const router = { ...StackRouter({}), ...returnToOpenScreens(StackRouter({}) as never) } as ReturnType<typeof StackRouter>;
  const open = (state: ReturnType<typeof router.getInitialState>, name: string) =>
    router.getStateForAction(state, CommonActions.navigate(name), options) as typeof state;

  const deep = names.slice(1).reduce(open, router.getInitialState(options));
  expect(deep.routes.map(({ name }) => name)).toEqual(names);
  expect(open(deep, 'Orders').routes.map(({ name }) => name)).toEqual(['UserRoot', 'Orders']);
});
