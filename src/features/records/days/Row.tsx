/*
 * Provides a name with its value and unit, and a card to hold such a line. The two are separate so
 * that a row can also stand inside another card, as IndexOfDay does below its chart.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { NumberText } from './NumberText';

export function RowCard({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return <View style={[styles.card, { backgroundColor: colors.white10 }]}>{children}</View>;
}

interface RowProps {
  name: string;
  value: string;
  unit?: string;
}

/**
 * Returns a fragment without a box of its own. The parent has to lay its children out as a row
 * with space between them, or the name and the value end up stacked.
 */
export const Row = ({ name, value, unit }: RowProps) => (
  <>
    <Title2TextV2 color="white" style={styles.name}>
      {name}
    </Title2TextV2>
    <View style={styles.value}>
      <NumberText>{value}</NumberText>
      {unit && <BodyTextV2 color="white50">{unit}</BodyTextV2>}
    </View>
  </>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 64,
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 16,
  },
  name: { flexShrink: 1 },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
});
