/*
 * Draws a number on a rounded patch in the theme's alert colour. With the default limit, 99 still
 * shows as a number and 100 becomes '...'.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { DataUnitText } from './text/typography';
import { useTheme } from './theme';

interface NumberBadgeProps {
  number: number;
  /** Larger numbers show as dots; 0 shows every number. */
  ellipsis?: number;
  /**
   * Applied last, so it can override the colour and the measures below.
   */
  style?: StyleProp<ViewStyle>;
}

export function NumberBadge({ number, ellipsis = 99, style }: NumberBadgeProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.badge, { backgroundColor: colors.alert }, style]}>
      <DataUnitText color="white" style={styles.number}>
        {ellipsis && number > ellipsis ? '...' : number}
      </DataUnitText>
    </View>
  );
}

/**
 * The minimum width equals the height, so a single digit sits in a square patch; longer numbers
 * widen it and keep 3 units of padding at each side.
 */
const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', minWidth: 18, height: 18, paddingHorizontal: 3, borderRadius: 8 },
  // The digits of their font stand low.
  number: { height: 18, lineHeight: 18, marginTop: -2 },
});
