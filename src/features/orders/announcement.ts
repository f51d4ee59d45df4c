import type { Navigation } from '../../navigation/routeTypes';
import type { Coupon } from './Coupon';
import type { OrderManager } from './OrderManager';

/** Says whether it shows them: there is one popup at a time. */
type Show = (coupons: readonly Coupon[], navigation: Navigation, orderManager: OrderManager) => Promise<boolean>;

/** What announces new coupons. The store knows no React, so the app puts the popup here when it starts. */
export const newCouponsPopup: { show: Show } = { show: async () => false };
