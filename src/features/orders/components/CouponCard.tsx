/*
 * Shows one coupon as a card, in one of two modes that the choice prop decides. Without choice it
 * is a plain view, with a button when the coupon can be used at once. With choice the whole card
 * becomes a checkbox for an order, and that button gives way to a check mark. Both modes share the
 * same content, and the card keeps no state: whether it is selected comes in, and taps go out
 * through choice.onPress.
 */
import dayjs from 'dayjs';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { TearLine } from '../../../common/components/TearLine';
import { BigDataTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import type { Coupon } from '../Coupon';
import type { OrderManager } from '../OrderManager';
import { inYuan } from '../receiptTexts';
import { CheckMark } from './CheckMark';

interface CouponCardProps {
  coupon: Coupon;
  navigation: Navigation;
  orderManager: OrderManager;
  /** While the person chooses coupons for an order. */
  choice?: { canUse: boolean; selected: boolean; onPress: () => void };
}

export function CouponCard({ coupon, navigation, orderManager, choice }: CouponCardProps) {
  const { colors } = useTheme();
  // The function is taken off the coupon and later called on its own, so it must work without the
  // coupon as its "this".
  const { name, expireTime, discountRule, useNow: startUse } = coupon;
  // A selected coupon never counts as off, even when canUse is false, so that it can still be
  // deselected. Without choice this is undefined, and the card keeps its normal colours.
  const isOff = choice && !choice.canUse && !choice.selected;
  const ink = isOff ? 'gray35' : 'gray';
  const style = [styles.card, { backgroundColor: isOff ? colors.lineGray2 : colors.white }];
  // The amount appears for a fixed discount other than 0. Boolean() matters there: a bare 0 would
  // be rendered as a number outside a Text, which React Native refuses. The lower part with the
  // tear line is left out when there is neither a choice nor a way to use the coupon.
  const content = (
    <>
      <View style={styles.top}>
        <View style={styles.texts}>
          <View style={styles.name}>
            <Icon icon={IconNames.MESSAGE_BOX_LEFT} size={18} color={isOff ? 'gray35' : 'main'} />
            <Title3TextV2 color={ink} style={styles.shrinking}>
              {name}
            </Title3TextV2>
          </View>
          {expireTime && (
            <Footnote1TextV2 color={isOff ? 'gray35' : 'gray50'}>
              有效期至<Text numberOfLines={1}>{dayjs(expireTime).format('YYYY-MM-DD')}</Text>
            </Footnote1TextV2>
          )}
        </View>
        {Boolean(discountRule?.fixed) && <BigDataTextV2 color={ink}>￥{inYuan(discountRule!.fixed!)}</BigDataTextV2>}
      </View>
      {(choice || startUse) && (
        <>
          <TearLine color={isOff ? colors.white : undefined} />
          <View style={styles.bottom}>
            {choice && !isOff && <CheckMark checked={choice.selected} />}
            {!choice && startUse && (
              <Button
                hitSlop={8}
                style={[styles.use, { backgroundColor: colors.main }]}
                onPress={() => void startUse(navigation, orderManager)}
              >
                <Footnote1TextV2 color="white">立即使用</Footnote1TextV2>
              </Button>
            )}
          </View>
        </>
      )}
    </>
  );
  // Within something that is switched off, the button would count as switched off, too.
  if (!choice) return <View style={style}>{content}</View>;
  // A coupon that is off stays visible as a disabled checkbox. The label is the name alone, so
  // expiry and amount are not part of it.
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={choice.selected}
      aria-label={name}
      disabled={isOff}
      style={style}
      onPress={choice.onPress}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, padding: 16 },
  texts: { flexShrink: 1, gap: 4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrinking: { flexShrink: 1 },
  bottom: { alignItems: 'flex-end', justifyContent: 'center', minHeight: 40, paddingHorizontal: 16, paddingBottom: 8 },
  use: { paddingHorizontal: 14, borderRadius: 16 },
});
