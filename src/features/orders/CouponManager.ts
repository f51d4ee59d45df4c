/*
 * Holds the coupons of the account in a Loadable and announces new ones. A check refreshes the
 * list, compares it with a time kept in the session's kvStore, and moves that time on only after
 * the popup has been shown.
 */
import { Loadable } from '../../ground/Loadable';
import { expected, number } from '../../ground/readers';
import { forList } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { Navigation } from '../../navigation/routeTypes';
import { newCouponsPopup } from './announcement';
import { readCoupons, type Coupon } from './Coupon';
import type { OrderManager } from './OrderManager';

const ANNOUNCED = 'latestCouponCreateTime';

export class CouponManager {
  private readonly list: Loadable<readonly Coupon[]>;

  constructor(readonly session: Session) {
    this.list = new Loadable(() => this.request(), session);
  }

  /** As the server last told. */
  get coupons() {
    return this.list.value ?? [];
  }

  async refresh() {
    await this.list.loadOrFail();
  }

  /** Shows the coupons that came since the last time, once. It never fails. */
  async checkNewCoupons(navigation: Navigation, orderManager: OrderManager) {
    const { kvStore } = this.session;
    try {
      await this.refresh();
      // Without a readable stored time the limit is 0, so every coupon with a positive creation
      // time counts as new.
      const announced = number(await kvStore.getItem(ANNOUNCED)) ?? 0;
      const newCoupons = this.coupons.filter(({ createTime }) => createTime > announced);
      // Those who have gone elsewhere meanwhile see them the next time.
      if (!newCoupons.length || !navigation.isFocused()) return;
      if (!(await newCouponsPopup.show(newCoupons, navigation, orderManager))) return;
      // With 100 stored and coupons from 90, 100 and 130, only the last is shown, and 130 is
      // stored. The list cannot be empty here, which Math.max relies on.
      await kvStore.setItem(ANNOUNCED, Math.max(...newCoupons.map(({ createTime }) => createTime)));
    } catch (error) {
      console.warn('Failed to check new coupons', error);
    }
  }

  private async request() {
    const { uid, requestHealthCenterApi } = this.session;
    const coupons = await requestHealthCenterApi(`/users/${uid}/coupons`, forList());
    return expected(readCoupons(coupons), 'coupons');
  }
}
