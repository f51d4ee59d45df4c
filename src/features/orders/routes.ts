export interface OrderRoutes {
  Orders: undefined;
  Payment: { orderId: string };
  Coupons: undefined;
  CouponChoosing: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends OrderRoutes {}
  }
}
