import { RefreshOnPull, type RefreshOnPullProps } from '../../../platform/views/RefreshOnPull';
import { useTheme } from '../theme';

/** Asks for news when the content is pulled down. For `refreshControl` of any scroll view or list. */
export function PullToRefresh(props: Omit<RefreshOnPullProps, 'color'>) {
  const { colors } = useTheme();
  return <RefreshOnPull {...props} color={colors.main} />;
}
