/*
 * Draws a short text as a pill on the theme's white10 ground, in white75 unless told otherwise.
 * Digits have equal widths, so 11:11 takes as much room as 20:45.
 */
import { StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

/** A short fact on a card. */
export function Chip({ color = 'white75', text }: { color?: string; text: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.chip, { backgroundColor: colors.white10 }]}>
      <BodyTextV2 color={color} style={styles.text}>
        {text}
      </BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 10, paddingVertical: 2, borderRadius: 16 },
  text: { fontVariant: ['tabular-nums'] },
});
