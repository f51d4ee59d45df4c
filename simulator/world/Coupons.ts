import { collection } from '../server/answers';
import { signedIn } from '../server/routes';
import { perAccount, type World } from './World';

interface Coupon {
  _id: string;
  type: string;
}

/** What people can pay with in the place of money. */
export class Coupons implements World {
  readonly of = perAccount((): Coupon[] => []);

  readonly routes = [signedIn('GET /api/health_center/users/:uid/coupons', ({ account }) => collection(this.of(account.uid)))];
}
