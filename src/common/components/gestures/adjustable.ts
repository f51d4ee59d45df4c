const SIDEWAYS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

/** Lets keys and screen readers change, in steps, what others change with a finger. */
export const adjustable = (step: (by: number) => void, keys = SIDEWAYS) => ({
  accessible: true,
  accessibilityRole: 'adjustable' as const,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
    step(nativeEvent.actionName === 'increment' ? 1 : -1),
  // A browser's keyboard; a phone has no use for it.
  tabIndex: 0 as const,
  onKeyDown: ({ key }: { key: string }) => key in keys && step(keys[key]!),
});
