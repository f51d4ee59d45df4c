import { StyleSheet } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { CouponsEmpty } from '../../../common/img/scenes/CouponsEmpty';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { CouponCard } from '../components/CouponCard';

function Coupons({
  couponManager,
  orderManager,
  navigation,
}: FromAppContext<'couponManager' | 'orderManager'> & ScreenProps<'Coupons'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const { state, load } = useLoadable(() => couponManager.refresh());
  const { coupons } = couponManager;

  if (state !== 'loaded') return <LoadGuard state={state} onRetry={load} />;
  if (!coupons.length) return <EmptyScreen picture={<CouponsEmpty />} text="暂无优惠券" />;
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      <BodyTextV2>
        一共 <BodyTextV2 color="red">{coupons.length}</BodyTextV2> 张优惠券
      </BodyTextV2>
      {coupons.map((coupon) => (
        <CouponCard key={coupon.id} coupon={coupon} navigation={navigation} orderManager={orderManager} />
      ))}
    </SafeScrollView>
  );
}

export default withAppContext(['couponManager', 'orderManager'])(Coupons);

const styles = StyleSheet.create({ content: { gap: 12, padding: 16 } });
