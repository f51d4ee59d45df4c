/*
 * Gives the document views a common look: a scrolling page, framed boxes, headings and table rows.
 * A view puts frames into a page and rows into a frame, and the gaps of the outer parts space the
 * inner ones. Colours come from the theme at each render, while fixed sizes stand in the styles.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';

/** What all documents are laid out with. */
export function DocPage({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <ScrollView style={{ backgroundColor: colors.mainGround }} contentContainerStyle={styles.page}>
      {children}
    </ScrollView>
  );
}

interface FrameProps {
  title?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The caller's style comes last, so it overrides the padding and direction set here.
 */
export function Frame({ title, style, children }: FrameProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.frame, { borderColor: colors.lineGray }, style]}>
      {title && <Heading title={title} />}
      {children}
    </View>
  );
}

export const Heading = ({ title }: { title: string }) => <Title3TextV2 accessibilityRole="header">{title}</Title3TextV2>;

/** One line of a table, with a thin line above all but the first. */
export function Row({ place, children }: { place: number; children: ReactNode }) {
  const { colors, spacings } = useTheme();
  // The padding of 12 below the line matches the frame's gap of 12 above it, so the line runs
  // midway between two rows.
  const border = { paddingTop: 12, borderTopColor: colors.lineGray, borderTopWidth: spacings.thinLineWidth };
  return <View style={[styles.row, place > 0 && border]}>{children}</View>;
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16, paddingBottom: 32 },
  frame: { gap: 12, padding: 16, borderWidth: 1, borderRadius: 12, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
});
