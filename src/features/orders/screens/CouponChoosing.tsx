import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { show } from '../../../common/components/dialogs/toast';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { CouponsEmpty } from '../../../common/img/scenes/CouponsEmpty';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { CouponCard } from '../components/CouponCard';

/** Which coupons pay a part of the order. They go to the server when the person leaves. */
function CouponChoosing({ orderManager, navigation }: FromAppContext<'orderManager'> & ScreenProps<'CouponChoosing'>) {
  const { colors } = useTheme();
  const [order] = useState(orderManager.currentOrder);
  const coupons = order?.wrappedCoupons ?? [];

  // By the header's button and by the phone's.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (!order?.loaded || !order.canBePaid) return;
        order.updateCoupons().catch((error: unknown) => {
          console.warn('Failed to update coupons', error);
          show('选择优惠券失败，请重试');
        });
      }),
    [navigation, order],
  );

  if (!order || !coupons.length) return <EmptyScreen picture={<CouponsEmpty />} text="暂无优惠券" />;
  return (
    <SafeScrollView style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      <View style={styles.heading}>
        <BodyTextV2>
          当前可用 <BodyTextV2 color="main">{coupons.length} 张</BodyTextV2>
        </BodyTextV2>
        <Button hitSlop={8} onPress={() => order.unselectAllCoupons()}>
          <BodyTextV2 color="gray70">不使用优惠券</BodyTextV2>
        </Button>
      </View>
      {coupons.map(({ coupon, canUse, selected }) => (
        <CouponCard
          key={coupon.id}
          coupon={coupon}
          navigation={navigation}
          orderManager={orderManager}
          choice={{ canUse, selected, onPress: () => order.toggleCoupon(coupon.id) }}
        />
      ))}
    </SafeScrollView>
  );
}

export default withAppContext(['orderManager'])(CouponChoosing);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
});
