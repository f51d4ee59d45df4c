import { makeAutoObservable, observableRef, runInAction } from 'mobx';

import { expected, recordOf } from '../../ground/readers';
import { isRefusal } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { readCoupons, type Coupon } from './Coupon';
import type { CouponManager } from './CouponManager';
import { readOrder, type OrderItem, type OrderRecord } from './orderRecords';
import { checkWeChat, payInWeChat } from './payInWeChat';
import { discountsOf, WrappedCoupon } from './WrappedCoupon';

export type PaymentMethod = 'wechat_pay';

/** Does a piece of work while people wait for it, unless an earlier one is still under way. */
type Hold = <Result>(work: () => Promise<Result>) => Promise<Result | undefined>;

const readAnswer = recordOf({ order: readOrder }, {});

/** The order that is being paid. All money is in fen. */
export class Order {
  status: string | null = null;
  createTime: number | null = null;
  type: string | null = null;
  items: readonly OrderItem[] = [];
  /** Those that the server has for this order. */
  coupons: readonly Coupon[] = [];
  /** The same, and all others of the account. */
  wrappedCoupons: readonly WrappedCoupon[] = [];
  loaded = false;
  /** Nobody waits for its payment any more. */
  isGivenUp = false;
  private updates = 0;
  /** The ids of coupons that the server did not take for this order. Only the person chooses them again. */
  private readonly refused = new Set<string>();

  constructor(
    readonly session: Session,
    readonly id: string,
    readonly couponManager: CouponManager,
  ) {
    makeAutoObservable<this, 'updates' | 'refused'>(this, {
      session: false,
      couponManager: false,
      items: observableRef,
      coupons: observableRef,
      wrappedCoupons: observableRef,
      isGivenUp: false,
      updates: false,
      refused: false,
    });
  }

  get canBePaid() {
    return this.status === 'unpaid' || this.status === 'pending';
  }

  get isPaid() {
    return this.status === 'paid' || this.status === 'completed';
  }

  get originalCost() {
    return this.items.reduce((sum, { unit_price, quantity }) => sum + unit_price * quantity, 0);
  }

  get discountAmount() {
    return this.items.reduce(
      (sum, { unit_price, discount_price = unit_price, quantity }) => sum + (unit_price - discount_price) * quantity,
      0,
    );
  }

  get selectedCoupons() {
    return this.wrappedCoupons.filter(({ selected }) => selected);
  }

  get couponDiscount() {
    return this.wrappedCoupons.reduce((sum, { discount }) => sum + discount, 0);
  }

  get totalFee() {
    return Math.max(0, this.originalCost - (this.discountAmount + this.couponDiscount));
  }

  async refresh() {
    const { status = null, create_time = null, type = null, items, coupons } = await this.read();
    if (!items) throw new Error('The answer does not say what the order holds');
    runInAction(() => {
      this.status = status;
      this.createTime = create_time;
      this.type = type;
      this.items = items;
      this.coupons = readCoupons(coupons) ?? [];
    });
    await this.refreshCoupons(true);
    runInAction(() => (this.loaded = true));
  }

  /** Goes back to the selection that the server has, and chooses one more by itself. */
  async refreshCoupons(refreshStore = false) {
    if (refreshStore) await this.couponManager.refresh();
    runInAction(() => {
      this.takeServerSelection();
      this.autoSelectCoupon();
    });
  }

  toggleCoupon(id: string) {
    const wrapped = this.wrappedCoupons.find(({ coupon }) => coupon.id === id);
    if (!wrapped) return;
    wrapped.selected = !wrapped.selected;
    this.recalculateCoupons();
  }

  unselectAllCoupons() {
    for (const wrapped of this.wrappedCoupons) wrapped.selected = false;
    this.recalculateCoupons();
  }

  recalculateCoupons() {
    const discounts = discountsOf(this.selectedCoupons);
    for (const wrapped of this.wrappedCoupons) {
      wrapped.discount = discounts.get(wrapped) ?? 0;
      if (!wrapped.selected) wrapped.judge(this);
    }
  }

  /** Chooses the coupon that saves most, if any saves something. */
  autoSelectCoupon() {
    const [best] = this.wrappedCoupons
      .filter(({ canUse, selected, coupon }) => canUse && !selected && !this.refused.has(coupon.id))
      .map((wrapped) => ({ id: wrapped.coupon.id, saving: this.savingOf(wrapped) }))
      .filter(({ saving }) => saving > 0)
      .sort((one, other) => other.saving - one.saving);
    if (best) this.toggleCoupon(best.id);
  }

  /** Tells the server which coupons the order uses. When it refuses them, those that it has count again. */
  async updateCoupons() {
    const update = ++this.updates;
    const coupons = this.selectedCoupons.map(({ coupon }) => coupon);
    const request = { method: 'PUT', body: { coupons: coupons.map(({ json }) => json) } };
    try {
      await this.session.requestHealthCenterApi(this.path('coupons'), { request, config: { changes: this.id } });
      runInAction(() => (this.coupons = coupons));
    } catch (error) {
      // Who has sent a newer choice tells what becomes of that.
      if (update !== this.updates) return;
      await this.takeBack(coupons, error);
      throw error;
    }
  }

  /**
   * Says whether the order is paid now. The person pays what stood there at the tap, or nothing, as when they have given up
   * before WeChat opened. `hold` keeps the screen while the server is asked: in WeChat people take their time.
   */
  async pay(method: PaymentMethod, hold: Hold = (work) => work()) {
    const payData = await hold(() => this.preparePayment(method));
    if (payData !== undefined) {
      await payInWeChat(payData).then(this.takeAsPaid, (error: unknown) => hold(() => this.failUnlessPaid(error)));
    }
    return this.isPaid;
  }

  /** Completes with what WeChat needs, if there is something to pay in it. */
  private async preparePayment(method: PaymentMethod) {
    const { totalFee } = this;
    this.isGivenUp = false;
    if (totalFee > 0) {
      if (method !== 'wechat_pay') throw new Error('不支持的支付方式');
      await checkWeChat();
    }
    // An earlier try can have paid it, though nobody said so.
    await this.refreshStatus();
    // Coupons that were on their way can have been refused, of which their sender tells.
    if (this.isGivenUp || !this.canBePaid || this.totalFee !== totalFee) return undefined;
    await this.updateCoupons();
    if (this.isGivenUp) return undefined;

    if (totalFee > 0) {
      const answer = await this.putOnce({ trade_type: 'APP', payment_method: method, total_fee: totalFee });
      return this.isGivenUp ? undefined : expected(answer?.pay_data, 'payment');
    }
    await this.putOnce({ total_fee: 0 }).then(this.takeAsPaid, (error: unknown) => this.failUnlessPaid(error));
    return undefined;
  }

  private takeAsPaid = () => void (this.status = 'paid');

  /** The money can have arrived all the same. */
  private async failUnlessPaid(failure: unknown) {
    await this.refreshStatus().catch((error: unknown) => console.warn('Cannot tell whether the order is paid', error));
    if (!this.isPaid) throw failure;
  }

  private async refreshStatus() {
    const { status = null } = await this.read();
    runInAction(() => (this.status = status));
  }

  /** After a refusal no other coupon is tried: the person is to see the total, and pay it with the next tap. */
  private async takeBack(coupons: readonly Coupon[], error: unknown) {
    if (!isRefusal(error)) return this.refreshCoupons();
    const held = new Set(this.coupons.map(({ id }) => id));
    for (const { id } of coupons) if (!held.has(id)) this.refused.add(id);
    runInAction(() => this.takeServerSelection());
  }

  private takeServerSelection() {
    const held = new Set(this.coupons.map(({ id }) => id));
    const others = this.couponManager.coupons.filter(({ id }) => !held.has(id));
    this.wrappedCoupons = [...this.coupons, ...others].map((coupon) => new WrappedCoupon(coupon, this, held.has(coupon.id)));
    this.recalculateCoupons();
  }

  /** What the total would go down by. */
  private savingOf(wrapped: WrappedCoupon) {
    const selected = this.wrappedCoupons.filter((other) => other.selected || other === wrapped);
    const discount = [...discountsOf(selected).values()].reduce((sum, value) => sum + value, 0);
    return this.totalFee - Math.max(0, this.originalCost - this.discountAmount - discount);
  }

  private async read() {
    const answer = readAnswer(await this.session.requestHealthCenterApi(this.path()));
    return answer?.order ?? ({} as Partial<OrderRecord>);
  }

  /** A repeated one could arrive when the person has changed their mind. */
  private putOnce(body: object) {
    const request = { method: 'PUT', body };
    return this.session.requestHealthCenterApi<{ pay_data?: unknown }>(this.path(), { request, config: { retries: 0 } });
  }

  private path(...more: string[]) {
    return ['/users', this.session.uid, 'orders', encodeURIComponent(this.id), ...more].join('/');
  }
}
