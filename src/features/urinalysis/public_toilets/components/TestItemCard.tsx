/*
 * Shows a fixed description of the urine test and, below it, what it costs. The card is no
 * observer and gets plain values, so whoever renders it has to read them from the `PublicToilet`
 * while being observed, or the price stays as it was.
 */
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadlineTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { Drawing } from '../../../../platform/views/Drawing';
import type { PublicToilet } from '../PublicToilet';

interface TestItemCardProps {
  /**
   * In yuan: a unit price of 990 fen with a discount price of 800 arrives as `now` 8 and `before`
   * 9.9. With a free coupon `now` is 0, which still has to show, so the card compares with
   * `undefined` and does not test for truth. An unknown price leaves out the whole row.
   */
  price: PublicToilet['price'];
  hasFreeCoupon: boolean;
}

/** What the toilet tests for, and the price. */
export function TestItemCard({ price: { now, before }, hasFreeCoupon }: TestItemCardProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.bloodPressureGround }]}>
      <View style={styles.item}>
        <View style={styles.icon}>
          <Drawing viewBox="0 0 32 32" body={testTube.body} />
        </View>
        <View style={styles.texts}>
          <Title3TextV2>尿常规-13项</Title3TextV2>
          <BodyTextV2 color="gray70">包含13项常规尿液指标的检测服务，适用于大部分人群</BodyTextV2>
        </View>
      </View>
      {now !== undefined && (
        <View style={styles.price}>
          <HeadlineTextV2>￥{now}</HeadlineTextV2>
          {before !== undefined && (
            <BodyTextV2 color="gray50" style={styles.before}>
              ￥{before}
            </BodyTextV2>
          )}
        </View>
      )}
      {hasFreeCoupon && <BodyTextV2 color="gray70">已用 1 张免费尿检券抵扣</BodyTextV2>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 24, padding: 16, borderRadius: 16 },
  item: { flexDirection: 'row', gap: 12 },
  icon: { width: 44, height: 44, padding: 8, borderRadius: 12, backgroundColor: 'white' },
  texts: { flex: 1, gap: 4 },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  before: { textDecorationLine: 'line-through' },
});
