import { useNavigation } from '@react-navigation/native';

import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { Navigation } from '../../navigation/routeTypes';
import { ExampleButton } from './ExampleButton';

export const CouponExamples = withAppContext(['userSpace'])(function CouponExamples({ userSpace }: FromAppContext<'userSpace'>) {
  const navigation = useNavigation<Navigation>();
  const { couponManager, orderManager } = userSpace;
  return <ExampleButton title="新优惠券" onPress={() => void couponManager.checkNewCoupons(navigation, orderManager)} />;
});
