import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useTheme } from '../../../../../common/components/theme';

export function UnreadDot({ style }: { style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  return <View role="img" aria-label="未读" style={[styles.dot, { backgroundColor: colors.alert }, style]} />;
}

const styles = StyleSheet.create({ dot: { width: 8, height: 8, borderRadius: 4 } });
