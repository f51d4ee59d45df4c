import { makeObservable, observableRef, runInAction } from 'mobx';

import { transformFromSirenArray } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { CouponManager } from './CouponManager';

export interface Order {
  _id: string;
}

/** The account's orders. For now it knows those that wait to be paid. */
export class OrderManager {
  /** As the server last told. */
  unpaidOrders: readonly Order[] = [];

  constructor(
    readonly session: Session,
    readonly couponManager: CouponManager,
  ) {
    makeObservable(this, { unpaidOrders: observableRef });
  }

  async refreshUnpaidOrders() {
    const { uid, requestHealthCenterApi } = this.session;
    const orders = await requestHealthCenterApi<Order[]>(`/users/${uid}/orders`, {
      request: { params: { status: 'unpaid' } },
      config: { transformer: transformFromSirenArray },
    });
    runInAction(() => (this.unpaidOrders = orders ?? []));
  }
}
