/*
 * Lays out a white card with an optional header above its children. The note sits inside the
 * title, so without a title it is not shown either.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Footnote1TextV2, Title2TextV2 } from '../../../common/components/text/typography';

interface DetailCardProps {
  title?: string;
  /** A small word beside the title. */
  note?: string;
  children: ReactNode;
}

export const DetailCard = ({ title, note, children }: DetailCardProps) => (
  <View style={styles.card}>
    {title && (
      <Title2TextV2 accessibilityRole="header">
        {title}
        {note && <Footnote1TextV2 color="gray50"> {note}</Footnote1TextV2>}
      </Title2TextV2>
    )}
    {children}
  </View>
);

/**
 * The clipping rounds off children that reach the edges, such as DetailHead.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: 'white', overflow: 'hidden' },
});
