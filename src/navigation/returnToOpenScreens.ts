import type { ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

type Action = { type: string; target?: string; source?: string; payload?: { pop?: boolean } };
type StackRouter = Router<StackNavigationState<ParamListBase>, Action>;

/**
 * Going to a screen that is open returns to it, closing what lies above, wherever the call comes from. Going back from a
 * screen by its key (`goBackFrom`) closes it together with what lies above.
 */
export const returnToOpenScreens = (original: StackRouter): Partial<StackRouter> => ({
  getStateForAction(state, action, options) {
    if (action.type === 'GO_BACK' && action.target === state.key) return withoutFrom(state, action.source);
    const pop = action.payload?.pop ?? true;
    return original.getStateForAction(
      state,
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop } } : action,
      options,
    );
  },
});

/** The first screen of a stack stays. */
function withoutFrom(state: StackNavigationState<ParamListBase>, key?: string) {
  const index = state.routes.findIndex((route) => route.key === key);
  return index > 0 ? { ...state, index: index - 1, routes: state.routes.slice(0, index) } : state;
}
