/*
 * Lays out one line of the bill, with the title on the left, the value on the right and a hairline
 * below. The value is a text, children such as the coupon button, or both in that order; the title
 * never shrinks, so long values have to give way.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

export function PaymentRow({ title, text, children }: { title: string; text?: string; children?: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.row, { borderBottomColor: colors.lineGray }]}>
      <BodyTextV2 style={styles.title}>{title}</BodyTextV2>
      {text !== undefined && <BodyTextV2>{text}</BodyTextV2>}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
