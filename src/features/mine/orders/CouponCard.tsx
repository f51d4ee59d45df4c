import dayjs from 'dayjs';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/Icon';
import { useTheme } from '../../../common/components/theme';
import { BigDataTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/typography';
import { Button } from '../../../common/components/controls/Button';
import type { Navigation } from '../../../navigation/routeTypes';
import type { OrderManager } from '../OrderManager';
import { CheckMark } from './CheckMark';
import type { Coupon } from './Coupon';
import { inYuan } from './receiptTexts';

const NOTCH = 16;

interface CouponCardProps {
  coupon: Coupon;
  navigation: Navigation;
  orderManager: OrderManager;
  /** While the person chooses coupons for an order. */
  choice?: { canUse: boolean; selected: boolean; onPress: () => void };
}

export function CouponCard({ coupon, navigation, orderManager, choice }: CouponCardProps) {
  const { colors } = useTheme();
  const { name, expireTime, discountRule, useNow: startUse } = coupon;
  const isOff = choice && !choice.canUse && !choice.selected;
  const ink = isOff ? 'gray35' : 'gray';
  const notch = [styles.notch, { backgroundColor: colors.lightGray }];
  return (
    <Pressable
      accessibilityRole={choice && 'checkbox'}
      aria-checked={choice?.selected}
      aria-label={choice && name}
      disabled={!choice || isOff}
      style={[styles.card, { backgroundColor: isOff ? colors.lineGray2 : colors.white }]}
      onPress={choice?.onPress}
    >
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
              有效期至{dayjs(expireTime).format('YYYY-MM-DD')}
            </Footnote1TextV2>
          )}
        </View>
        {Boolean(discountRule?.fixed) && <BigDataTextV2 color={ink}>￥{inYuan(discountRule!.fixed!)}</BigDataTextV2>}
      </View>
      <View style={styles.tear}>
        <View style={[styles.dashes, { borderColor: isOff ? colors.white : colors.lineGray }]} />
        <View style={[notch, styles.left]} />
        <View style={[notch, styles.right]} />
      </View>
      <View style={[styles.bottom, (choice || startUse) && styles.roomy]}>
        {choice && !isOff && <CheckMark checked={choice.selected} />}
        {!choice && startUse && (
          <Button style={[styles.use, { backgroundColor: colors.main }]} onPress={() => void startUse(navigation, orderManager)}>
            <Footnote1TextV2 color="white">立即使用</Footnote1TextV2>
          </Button>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, padding: 16, paddingBottom: 8 },
  texts: { flexShrink: 1, gap: 4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrinking: { flexShrink: 1 },
  tear: { justifyContent: 'center', height: NOTCH },
  dashes: { marginHorizontal: NOTCH, borderTopWidth: 1, borderStyle: 'dashed' },
  notch: { position: 'absolute', width: NOTCH, height: NOTCH, borderRadius: NOTCH / 2 },
  left: { left: -NOTCH / 2 },
  right: { right: -NOTCH / 2 },
  bottom: { alignItems: 'flex-end', justifyContent: 'center', paddingHorizontal: 16, paddingBottom: 8 },
  roomy: { minHeight: 40 },
  use: { paddingHorizontal: 14, borderRadius: 16 },
});
