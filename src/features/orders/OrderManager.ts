import { makeObservable, observableRef, runInAction } from 'mobx';

import { serverTime, transformFromSirenArray } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { CouponManager } from './CouponManager';
import { Order } from './Order';
import { readOrders, type OrderRecord } from './orderRecords';

/** The account's orders, and the one that is being paid. */
export class OrderManager {
  /** The completed ones, newest first. */
  orders: readonly OrderRecord[] = [];
  /** As the server last told. */
  unpaidOrders: readonly OrderRecord[] = [];
  currentOrder: Order | null = null;
  private newestRefresh = 0;
  private unpaidQuestions = 0;
  private unpaidAnswer = 0;

  constructor(
    readonly session: Session,
    readonly couponManager: CouponManager,
  ) {
    makeObservable(this, { orders: observableRef, unpaidOrders: observableRef });
  }

  /** Not loaded yet. */
  setCurrent(id: string) {
    return (this.currentOrder = new Order(this.session, id, this.couponManager));
  }

  /** The person has left the payment: one that has not reached WeChat ends there. */
  leave(order: Order) {
    order.isLeft = true;
    if (this.currentOrder === order) this.currentOrder = null;
  }

  async refreshOrders() {
    this.newestRefresh++;
    runInAction(() => (this.orders = []));
    await this.fetchPrevOrders();
  }

  async fetchPrevOrders() {
    const refresh = this.newestRefresh;
    const before = this.orders.at(-1)?.create_time ?? Math.ceil(serverTime() / 1000);
    const page = await this.request({ before });
    // The list has begun anew meanwhile, and would hold this page twice.
    if (refresh !== this.newestRefresh) return;
    const completed = page.filter(({ status }) => status === 'completed');
    runInAction(() => (this.orders = [...this.orders, ...completed]));
  }

  async refreshUnpaidOrders() {
    const question = ++this.unpaidQuestions;
    const orders = await this.request({ status: 'unpaid' });
    // Answers can overtake each other.
    if (question < this.unpaidAnswer) return;
    this.unpaidAnswer = question;
    runInAction(() => (this.unpaidOrders = orders));
  }

  private async request(params: { before: number } | { status: string }) {
    const { uid, requestHealthCenterApi } = this.session;
    const orders = await requestHealthCenterApi(`/users/${uid}/orders`, {
      request: { params },
      config: { transformer: transformFromSirenArray },
    });
    return readOrders(orders) ?? [];
  }
}
