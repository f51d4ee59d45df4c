import type { AppTheme } from '../components/theme';

/**
 * What navigation options, which are no components, read of the app. `theme` is always the current one; the others
 * keep the values that they had when the navigator was built.
 */
export const screenProps = {} as {
  theme: AppTheme;
  enableExperiments: boolean;
  unreadNum: number;
};
