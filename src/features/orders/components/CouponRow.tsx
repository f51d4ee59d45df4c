/*
 * Shows the coupon line of the bill: one text for each selected coupon with what it takes off, or
 * the number of usable ones when none is selected. The whole value is a button that calls onPress.
 * It can be pressed while the order can be paid and the owner has not disabled it, whereas the
 * arrow depends on the first condition alone and does not flicker with the second.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2 } from '../../../common/components/text/typography';
import type { Order } from '../Order';
import { inYuan } from '../receiptTexts';
import { PaymentRow } from './PaymentRow';

interface CouponRowProps {
  order: Order;
  disabled: boolean;
  onPress: () => void;
}

/** What the coupons take off, and the way to choose others. */
export const CouponRow = observer(function CouponRow({ order, disabled, onPress }: CouponRowProps) {
  const { selectedCoupons, wrappedCoupons, canBePaid } = order;
  // A count for the case that nothing is selected; a selected coupon may still carry the canUse of
  // an earlier judgement. With 0 the text turns grey, but the button still works.
  const usable = wrappedCoupons.filter(({ canUse }) => canUse).length;
  return (
    <PaymentRow title="优惠券">
      <Button disabled={disabled || !canBePaid} style={styles.choice} onPress={onPress}>
        <View style={styles.coupons}>
          {selectedCoupons.map(({ coupon, discount }) => (
            <BodyTextV2
              key={coupon.id}
              color="orange"
              style={styles.coupon}
            >{`[${coupon.name}]-￥${inYuan(discount)}`}</BodyTextV2>
          ))}
          {!selectedCoupons.length && <BodyTextV2 color={usable ? 'sub' : 'gray50'}>{`${usable} 张可用`}</BodyTextV2>}
        </View>
        {canBePaid && <Icon icon={IconNames.FORWARD} size={18} color="gray35" />}
      </Button>
    </PaymentRow>
  );
});

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', flexShrink: 1, gap: 4, minHeight: 40 },
  coupons: { flexShrink: 1, alignItems: 'flex-end' },
  coupon: { textAlign: 'right' },
});
