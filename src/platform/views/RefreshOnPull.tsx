import type { ReactNode } from 'react';
import { RefreshControl, type StyleProp, type ViewStyle } from 'react-native';

export interface RefreshOnPullProps {
  refreshing: boolean;
  onRefresh: () => void;
  color: string;
  /** Both are set by the scroll view that this is given to. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The phone's own: a scroll view takes it as `refreshControl`, and lies in it. */
export const RefreshOnPull = ({ color, children, ...props }: RefreshOnPullProps) => (
  <RefreshControl {...props} colors={[color]} tintColor={color}>
    {children}
  </RefreshControl>
);
