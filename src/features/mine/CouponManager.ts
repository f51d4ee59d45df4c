import type { Session } from '../../ground/session/index';

/** The account's coupons. Its data comes later. */
export class CouponManager {
  constructor(readonly session: Session) {}
}
