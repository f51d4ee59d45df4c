import type { Session } from '../app/session';
import type { CouponManager } from './CouponManager';

/** The account's orders. Its data comes later. */
export class OrderManager {
  constructor(
    readonly session: Session,
    readonly couponManager: CouponManager,
  ) {}
}
