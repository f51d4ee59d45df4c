import { makeObservable, observable } from 'mobx';

import type { Coupon } from './Coupon';
import type { Order } from './Order';
import type { OrderItem } from './orderRecords';

/** A coupon as one order sees it. */
export class WrappedCoupon {
  readonly designatedItems?: readonly OrderItem[];
  /** As last judged while it was not selected. */
  canUse = false;
  reason: string | null = null;
  /** In fen; 0 while it is not selected. */
  discount = 0;

  constructor(
    readonly coupon: Coupon,
    order: Order,
    public selected: boolean,
  ) {
    this.designatedItems = coupon.findDesignatedItems(order);
    makeObservable(this, { selected: observable, canUse: observable, reason: observable, discount: observable });
  }

  judge(order: Order) {
    const { canUse, reason = null } = this.coupon.canUse(order, this.designatedItems);
    this.canUse = order.canBePaid && canUse;
    this.reason = reason;
  }
}

/** What each takes off: the first of a type applies to the first item that it is for, the second one to the second. */
export function discountsOf(selected: readonly WrappedCoupon[]) {
  const used = new Map<string, number>();
  return new Map(
    selected.map((wrapped) => {
      const { coupon, designatedItems } = wrapped;
      const position = used.get(coupon.type) ?? 0;
      used.set(coupon.type, position + 1);
      return [wrapped, coupon.discount(designatedItems?.[position])];
    }),
  );
}
