import type { Session } from '../../ground/session';

/** The account's coupons. Its data comes later. */
export class CouponManager {
  constructor(readonly session: Session) {}
}
