/*
 * Draws the body of the payment screen: a coloured block with the first item, the time, the
 * original cost and the order's id, and a white sheet with what is taken off and what remains. The
 * sheet reads downwards like a sum, for example 4990 fen at first, 1000 off through item
 * discounts, 500 off through a coupon, 3490 left. It calculates nothing itself: the order holds
 * the amounts, and observer draws them again when observable ones change. Choices go back to the
 * owner through the two callbacks.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon, IconNames, type IconName } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2, HeadlineTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Order, PaymentMethod } from '../Order';
import { inYuan, receiptTime } from '../receiptTexts';
import { CheckMark } from './CheckMark';
import { CouponRow } from './CouponRow';
import { PaymentRow } from './PaymentRow';

/**
 * The radio rows are made from this list, so a further method needs an entry here and its key in
 * PaymentMethod.
 */
const paymentMethods: readonly { key: PaymentMethod; name: string; icon: IconName }[] = [
  { key: 'wechat_pay', name: '微信支付', icon: IconNames.WECHAT_PAY },
];

interface BillProps {
  order: Order;
  /**
   * The owner keeps the choice: a tap calls onChooseMethod, and the mark moves once a new method
   * comes back in.
   */
  method: PaymentMethod;
  onChooseMethod: (method: PaymentMethod) => void;
  /**
   * This reaches the coupon row alone; the payment methods can still be tapped while it is set.
   */
  disabled: boolean;
  onChooseCoupons: () => void;
}

/** What the order is for, and how its price comes about. */
export const Bill = observer(function Bill({ order, method, onChooseMethod, disabled, onChooseCoupons }: BillProps) {
  const { colors } = useTheme();
  // One element is used in two places, which React allows, since elements are never changed after
  // they are made.
  const line = <View style={[styles.line, { backgroundColor: colors.white30 }]} />;
  return (
    <SafeScrollView style={{ backgroundColor: colors.white }}>
      <View style={[styles.order, { backgroundColor: colors.main }]}>
        <HeadlineTextV2 color="white">{order.items[0]?.name}</HeadlineTextV2>
        {line}
        <BodyTextV2 color="white">{receiptTime(order.createTime)}</BodyTextV2>
        <Title1TextV2 color="white">￥{inYuan(order.originalCost)}元</Title1TextV2>
        {line}
        <BodyTextV2 color="white">{'订单号  ' + order.id}</BodyTextV2>
      </View>
      <View style={styles.sheet}>
        {order.discountAmount > 0 && <PaymentRow title="商品折扣" text={`- ￥${inYuan(order.discountAmount)}`} />}
        <CouponRow order={order} disabled={disabled} onPress={onChooseCoupons} />
        <PaymentRow title="小结" text={`￥${inYuan(order.totalFee)}`} />
        <BodyTextV2 color="gray50" style={styles.heading}>
          支付方式
        </BodyTextV2>
        {paymentMethods.map(({ key, name, icon }) => (
          <Pressable
            key={key}
            accessibilityRole="radio"
            aria-checked={key === method}
            aria-label={name}
            style={styles.method}
            onPress={() => onChooseMethod(key)}
          >
            <Icon icon={icon} size={24} color="green" />
            <BodyTextV2 style={styles.name}>{name}</BodyTextV2>
            <CheckMark checked={key === method} />
          </Pressable>
        ))}
      </View>
    </SafeScrollView>
  );
});

/**
 * The sheet is pulled up by 20 over the order block, so that its round corners lie on the main
 * colour. The block's bottom padding of 40 leaves 20 free between its last text and the sheet.
 */
const styles = StyleSheet.create({
  order: { gap: 8, paddingHorizontal: 24, paddingTop: 16, paddingBottom: 40 },
  line: { height: StyleSheet.hairlineWidth, marginVertical: 4 },
  sheet: {
    marginTop: -20,
    paddingTop: 8,
    paddingHorizontal: 24,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
  },
  heading: { marginTop: 20 },
  method: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  name: { flex: 1 },
});
