/*
 * Shows one order of a list: its id and status, the first item with the time, and the amount. It
 * works on the plain record from the server, not on a loaded Order, so coupons are not taken into
 * account. An unpaid order also gets a button that passes its id to onPay.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BigDataTextV2, BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { OrderRecord } from '../orderRecords';
import { inYuan, receiptTime } from '../receiptTexts';

/**
 * A status that is not listed here gives undefined, and the label stays empty instead of showing
 * the server's word.
 */
const statusLabels: Partial<Record<string, string>> = {
  pending: '待支付',
  unpaid: '未支付',
  paid: '已支付',
  canceled: '已取消',
  completed: '已完成',
  refunded: '已退款',
};

/** After what the items themselves are cheaper, but before coupons. */
const amountOf = (items: NonNullable<OrderRecord['items']>) =>
  items.reduce((sum, { unit_price, discount_price, quantity }) => sum + (discount_price ?? unit_price) * quantity, 0);

/**
 * Two items at a discount price of 1500 and one at 990 without a discount make 2 × 1500 + 990 =
 * 3990 fen. A discount price of 0 counts as 0, since ?? falls back to the unit price for null and
 * undefined alone. If the record has no items, name and amount are missing; an empty list gives an
 * amount of 0.
 */
export function OrderCard({ order, onPay }: { order: OrderRecord; onPay: (id: string) => void }) {
  const { colors } = useTheme();
  const { _id, status = '', items, create_time } = order;
  // The pay button hangs on this one status; a pending order has a label of its own but no button
  // here.
  const isUnpaid = status === 'unpaid';
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Footnote1TextV2 color="gray50" style={styles.id}>
          {_id}
        </Footnote1TextV2>
        <Footnote1TextV2 color={isUnpaid ? 'orange' : 'gray50'}>{statusLabels[status]}</Footnote1TextV2>
      </View>
      <View style={styles.row}>
        <Title3TextV2 style={styles.name}>{items?.[0]?.name}</Title3TextV2>
        <Footnote1TextV2 color="gray50">{receiptTime(create_time)}</Footnote1TextV2>
      </View>
      {items && <BigDataTextV2>￥{inYuan(amountOf(items))}</BigDataTextV2>}
      {isUnpaid && (
        <View style={[styles.footer, { borderTopColor: colors.lineGray }]}>
          <Button style={[styles.pay, { backgroundColor: colors.main }]} onPress={() => onPay(_id)}>
            <BodyTextV2 color="white">前往支付</BodyTextV2>
          </Button>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 12 },
  id: { flexShrink: 1 },
  name: { flexShrink: 1 },
  footer: { alignItems: 'flex-end', marginTop: 4, paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth },
  pay: { minHeight: 40, paddingHorizontal: 20, borderRadius: 20 },
});
