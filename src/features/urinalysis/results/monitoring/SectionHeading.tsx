/*
 * Draws a small coloured bar and a title in one row, centred on each other. The title may shrink,
 * so a long one wraps beside the bar and does not push past the edge, and it is announced as a
 * header.
 */
import { StyleSheet, View } from 'react-native';

import { Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';

/** A title with a short bar before it. */
export function SectionHeading({ title }: { title?: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.heading}>
      <View style={[styles.bar, { backgroundColor: colors.bloodPressureMain }]} />
      <Title3TextV2 accessibilityRole="header" style={styles.title}>
        {title}
      </Title3TextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { width: 4, height: 16, borderRadius: 2 },
  title: { flexShrink: 1 },
});
