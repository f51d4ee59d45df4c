import { makeObservable, observableRef, runInAction } from 'mobx';

import { listOf, recordOf, text, type Read } from '../../ground/readers';
import { transformFromSirenArray } from '../../ground/requests';
import type { Session } from '../../ground/session';

const readCoupons = listOf(recordOf({ _id: text, type: text }, {}));

export type Coupon = Read<typeof readCoupons>[number];

/** The account's coupons. For now it knows what they are for, not what they take off an order. */
export class CouponManager {
  /** As the server last told. */
  coupons: readonly Coupon[] = [];

  constructor(readonly session: Session) {
    makeObservable(this, { coupons: observableRef });
  }

  async refresh() {
    const { uid, requestHealthCenterApi } = this.session;
    const coupons = await requestHealthCenterApi(`/users/${uid}/coupons`, { config: { transformer: transformFromSirenArray } });
    runInAction(() => (this.coupons = readCoupons(coupons) ?? []));
  }
}
