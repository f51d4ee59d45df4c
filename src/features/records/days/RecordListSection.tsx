/*
 * Stacks an optional heading over its children and sets the side padding of 16 for both. The
 * header role lets screen readers announce the title as a heading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadlineTextV2 } from '../../../common/components/text/typography';

export const RecordListSection = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.section}>
    {title && (
      <HeadlineTextV2 accessibilityRole="header" color="white">
        {title}
      </HeadlineTextV2>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: 12, paddingHorizontal: 16, paddingTop: 24 } });
