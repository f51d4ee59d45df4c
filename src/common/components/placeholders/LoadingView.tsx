/*
 * Centres the spinning ring in the room the parent leaves and announces it as progress. The
 * caller's props come after the role and label and can replace them, while `style` is merged last
 * and so wins over `bgColor`.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useTheme, type ColorName } from '../theme';
import { LoadingAnimation } from './LoadingAnimation';

interface LoadingViewProps extends ViewProps {
  /**
   * Left out, no background is set and what lies behind shows through.
   */
  bgColor?: ColorName;
}

/** Takes the place of content that is on its way. */
export function LoadingView({ bgColor, style, ...props }: LoadingViewProps) {
  const { colors } = useTheme();
  return (
    <View
      role="progressbar"
      aria-label="加载中"
      {...props}
      style={[styles.container, bgColor && { backgroundColor: colors[bgColor] }, style]}
    >
      <LoadingAnimation />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
});
