import type { ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

type StackRouter = Router<StackNavigationState<ParamListBase>, { type: string; payload?: { pop?: boolean } }>;

/** Going to a screen that is open returns to it, closing what lies above, wherever the call comes from. */
export const returnToOpenScreens = (original: StackRouter): Partial<StackRouter> => ({
  getStateForAction: (state, action, options) =>
    original.getStateForAction(
      state,
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: action.payload?.pop ?? true } } : action,
      options,
    ),
});
