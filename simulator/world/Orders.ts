import { clock } from '../clock';
import { collection, done, Refusal, resource } from '../server/answers';
import { anyone, signedIn } from '../server/routes';
import type { Simulator } from '../Simulator';
import type { Account } from './Accounts';
import type { Coupon } from './Coupons';
import { perAccount, type World } from './World';

interface Order {
  _id: string;
  status: 'pending' | 'unpaid' | 'paid' | 'canceled' | 'completed' | 'refunded';
  /** Unix seconds. */
  create_time: number;
  type: string;
  /** Prices in fen. */
  items: { name: string; kind?: string; unit_price: number; discount_price?: number; quantity: number }[];
  /** Those that pay a part of it. */
  coupons: Coupon[];
}

const PAGE = 20;

const urineTest = { name: '尿液检测', kind: 'urinalysis', unit_price: 990, discount_price: 800, quantity: 1 };
const consultation = { name: '专家咨询', kind: 'consultation', unit_price: 4990, quantity: 1 };

export class Orders implements World {
  readonly of = perAccount((): Order[] => []);

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/orders', ({ account, query: { status, before } }) =>
      collection(
        this.of(account.uid)
          .filter((order) => (!status || order.status === status) && (!before || order.create_time < Number(before)))
          .toSorted((one, other) => other.create_time - one.create_time)
          .slice(0, PAGE),
      ),
    ),
    signedIn('GET /api/health_center/users/:uid/orders/:id', ({ account, params }) =>
      resource({ order: this.find(account.uid, params.id) }),
    ),
    signedIn('PUT /api/health_center/users/:uid/orders/:id/coupons', ({ account, params, body: { coupons } }) => {
      if (!Array.isArray(coupons)) throw new Refusal(400, 'InvalidParameter', '优惠券无效');
      this.findOpen(account.uid, params.id).coupons = coupons as Coupon[];
      return done;
    }),
    signedIn(
      'PUT /api/health_center/users/:uid/orders/:id',
      ({ account: { uid }, params, body: { total_fee, payment_method } }) => {
        const { _id } = this.findOpen(uid, params.id);
        if (total_fee === 0) {
          this.complete(uid, _id);
          return done;
        }
        if (payment_method !== 'wechat_pay') throw new Refusal(400, 'InvalidParameter', '不支持的支付方式');
        return resource({ pay_data: { uid, order: _id, total_fee } });
      },
    ),
    // WeChat has the money.
    anyone('POST /simulator/payments', ({ body: { uid, order } }) => {
      this.complete(String(uid), String(order));
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  /** A test on a public toilet that waits to be paid, unless the fields say otherwise. */
  add(uid: string, fields: Partial<Order> = {}) {
    const origin = {
      _id: clock.dayjs().format('YYYYMMDD') + String(this.of(uid).length + 1).padStart(4, '0'),
      status: 'unpaid',
      create_time: clock.unix(),
      type: 'urinalysis',
      items: [urineTest],
    } as const;
    const order: Order = { ...origin, items: [...origin.items], coupons: [], ...fields };
    this.of(uid).push(order);
    return order;
  }

  /** For a test on a public toilet. A coupon for a free one pays it at once. */
  charge(uid: string) {
    const order = this.add(uid);
    const coupon = this.simulator.coupons.of(uid).find(({ type }) => type === 'free_urinalysis');
    if (!coupon) return;
    order.coupons = [coupon];
    this.complete(uid, order._id);
  }

  fillDemoAccount({ uid }: Account) {
    const buy = (daysAgo: number, fields?: Partial<Order>) => {
      const time = clock.dayjs().subtract(daysAgo, 'day').hour(8).minute(12);
      this.add(uid, { _id: time.format('YYYYMMDD[0001]'), status: 'completed', create_time: time.unix(), ...fields });
    };
    buy(3);
    buy(19);
    buy(40, { type: 'consultation', items: [consultation] });
  }

  private complete(uid: string, id: string) {
    const order = this.findOpen(uid, id);
    order.status = 'completed';
    const used = order.coupons.map(({ _id }) => _id);
    const coupons = this.simulator.coupons.of(uid);
    coupons.splice(0, Infinity, ...coupons.filter(({ _id }) => !used.includes(_id)));
  }

  private findOpen(uid: string, id?: string) {
    const order = this.find(uid, id);
    if (order.status !== 'unpaid' && order.status !== 'pending') throw new Refusal(409, 'Conflict', '订单已支付');
    return order;
  }

  private find(uid: string, id?: string) {
    const order = this.of(uid).find(({ _id }) => _id === id);
    if (!order) throw new Refusal(404, 'NotFound', '订单不存在');
    return order;
  }
}
