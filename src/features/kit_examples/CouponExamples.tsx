/*
 * One button that asks the coupon manager to check for new coupons, passing it the navigation and
 * the order manager. The promise is dropped with `void`, so nothing here waits for the outcome.
 */
import { useNavigation } from '@react-navigation/native';

import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { Navigation } from '../../navigation/routeTypes';
import { ExampleButton } from './ExampleButton';

export const CouponExamples = withAppContext(['couponManager', 'orderManager'])(function CouponExamples({
  couponManager,
  orderManager,
}: FromAppContext<'couponManager' | 'orderManager'>) {
  const navigation = useNavigation<Navigation>();
  return <ExampleButton title="新优惠券" onPress={() => void couponManager.checkNewCoupons(navigation, orderManager)} />;
});
