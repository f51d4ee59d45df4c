import type { AppTheme } from '../../common/components/theme';

/** The header of a screen on light gray. It looks the same when the screen is scrolled, but for the line below it. */
export const onLightGray = ({ colors: { lightGray } }: AppTheme) => ({
  headerStyle: { backgroundColor: lightGray },
  backgroundStyle: { backgroundColor: lightGray },
});
