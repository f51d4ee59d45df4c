/** For a screen that lies over the one beneath, which stays in sight. */
export const overlay = {
  headerShown: false,
  animation: 'none',
  presentation: 'transparentModal',
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
} as const;
