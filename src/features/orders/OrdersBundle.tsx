/*
 * Joins orders, payment and coupons to the app at the moment the app is created. It puts the real
 * popup behind newCouponsPopup.show and registers four screens with their header options. The
 * popup and the screens are named in dynamic imports inside functions, so loading this bundle does
 * not yet ask for their modules.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { NavigationBackButton } from '../../navigation/headerButtons';
import type { FeatureBundle } from '../../navigation/Hooks';
import { newCouponsPopup } from './announcement';
import type { OrderRoutes } from './routes';

export const OrdersBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // Before this assignment the default show answers false, which means that nothing was shown.
    // The first call waits for the import, then hands on the popup's own answer.
    newCouponsPopup.show = async (...coupons) => (await import('./components/NewCouponsPopup')).show(...coupons);
    routes.register<OrderRoutes>({
      Orders: {
        screen: lazyScreen(() => import('./screens/Orders')),
        options: appStackNavigationOptions({ title: '我的订单' }),
      },
      Payment: {
        screen: lazyScreen(() => import('./screens/Payment')),
        options: appStackNavigationOptions(({ theme: { colors } }) => ({
          title: '支付',
          showBorder: false,
          headerStyle: { backgroundColor: colors.main },
          headerTitleStyle: { color: colors.white },
          headerLeft: <NavigationBackButton color="white" />,
        })),
      },
      Coupons: {
        screen: lazyScreen(() => import('./screens/Coupons')),
        options: appStackNavigationOptions({ title: '我的优惠券' }),
      },
      CouponChoosing: {
        screen: lazyScreen(() => import('./screens/CouponChoosing')),
        options: appStackNavigationOptions({ title: '使用优惠券', gestureEnabled: false }),
      },
    });
  },
};
