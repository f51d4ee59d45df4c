/*
 * Keeps a list of coupons for each account and serves it to its owner. Nothing here applies a
 * coupon or checks its conditions; they are only handed out as data.
 */
import { collection } from '../server/answers';
import { signedIn } from '../server/routes';
import type { Account } from './Accounts';
import { perAccount, type World } from './World';

/** Amounts are in fen. */
export interface Coupon {
  _id: string;
  type: string;
  name?: string;
  /** Unix seconds. */
  create_time?: number;
  /** The last day, as YYYYMMDD. */
  expire_time?: string;
  /**
   * The order type can be a single one or a list, so a reader has to take both.
   */
  use_condition?: { order_type?: string | string[]; min_price?: number; designated_item?: boolean };
  max_amount?: { fixed?: number; designated_item?: boolean };
  discount_rule?: { fixed?: number; designated_item?: boolean };
  /** What fields the items must have that it is for. */
  designated_item?: Record<string, unknown>;
}

/** What people can pay with in the place of money. */
export class Coupons implements World {
  readonly of = perAccount((): Coupon[] => []);

  readonly routes = [signedIn('GET /api/health_center/users/:uid/coupons', ({ account }) => collection(this.of(account.uid)))];

  /**
   * Adds to the list without looking for duplicates, so a second call for the same account would
   * repeat the ids.
   */
  fillDemoAccount({ uid }: Account) {
    const times = { create_time: 1_780_000_000, expire_time: '20271231' };
    // In fen, 500 takes 5 yuan off. The consultation coupon takes off 20 yuan, and names 40 yuan
    // as its minimum price.
    this.of(uid).push(
      { _id: 'new-user', type: 'new_user', name: '新人券', ...times, discount_rule: { fixed: 500 } },
      {
        _id: 'free-test',
        type: 'free_urinalysis',
        name: '免费尿检券',
        ...times,
        use_condition: { designated_item: true },
        max_amount: { designated_item: true },
        discount_rule: { designated_item: true },
        designated_item: { kind: 'urinalysis' },
      },
      {
        _id: 'consultation',
        type: 'consultation',
        name: '专家咨询券',
        ...times,
        use_condition: { order_type: 'consultation', min_price: 4000 },
        max_amount: { fixed: 1 },
        discount_rule: { fixed: 2000 },
      },
    );
  }
}
