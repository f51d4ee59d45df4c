import { makeObservable, observableRef, runInAction } from 'mobx';

import { clock } from '../../ground/clock';
import { Loadable } from '../../ground/Loadable';
import { expected } from '../../ground/readers';
import { forList } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { CouponManager } from './CouponManager';
import { Order } from './Order';
import { readOrders, type OrderRecord } from './orderRecords';

/** The account's orders, and the one that is being paid. */
export class OrderManager {
  /** The completed ones, newest first. */
  orders: readonly OrderRecord[] = [];
  currentOrder: Order | null = null;
  private newestRefresh = 0;
  private readonly unpaid: Loadable<readonly OrderRecord[]>;

  constructor(
    readonly session: Session,
    readonly couponManager: CouponManager,
  ) {
    this.unpaid = new Loadable(() => this.request({ status: 'unpaid' }), session);
    makeObservable(this, { orders: observableRef });
  }

  /** As the server last told. */
  get unpaidOrders() {
    return this.unpaid.value ?? [];
  }

  /** Not loaded yet. */
  setCurrent(id: string) {
    return (this.currentOrder = new Order(this.session, id, this.couponManager));
  }

  /** The person has left the payment: one that has not reached WeChat ends there. */
  leave(order: Order) {
    order.isGivenUp = true;
    if (this.currentOrder === order) this.currentOrder = null;
    // Paid or called off elsewhere, it still stands among the open ones.
    if (order.loaded && !order.canBePaid) this.refreshLists();
  }

  /** Nobody waits for them. */
  refreshLists() {
    const refreshes = [this.refreshOrders(), this.refreshUnpaidOrders(), this.couponManager.refresh()];
    for (const refresh of refreshes) refresh.catch(() => {});
  }

  /** Those that are there stay until the answer comes, since a screen can show them. */
  async refreshOrders() {
    this.newestRefresh++;
    await this.fetchPrevOrders([]);
  }

  async fetchPrevOrders(held = this.orders) {
    const refresh = this.newestRefresh;
    const before = held.at(-1)?.create_time ?? Math.ceil(clock.now() / 1000);
    const page = await this.request({ before });
    // The list has begun anew meanwhile.
    if (refresh !== this.newestRefresh) return;
    const completed = page.filter(({ status }) => status === 'completed');
    runInAction(() => (this.orders = [...held, ...completed]));
  }

  async refreshUnpaidOrders() {
    await this.unpaid.loadOrFail();
  }

  private async request(params: { before: number } | { status: string }) {
    const { uid, requestHealthCenterApi } = this.session;
    const orders = await requestHealthCenterApi(`/users/${uid}/orders`, forList(params));
    return expected(readOrders(orders), 'orders');
  }
}
