import { collection } from '../server/answers';
import { signedIn } from '../server/routes';
import { perAccount, type World } from './World';

interface Order {
  _id: string;
  status: 'unpaid' | 'paid';
}

/** What people have bought. */
export class Orders implements World {
  readonly of = perAccount((): Order[] => []);

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/orders', ({ account, query: { status } }) =>
      collection(this.of(account.uid).filter((order) => !status || order.status === status)),
    ),
  ];
}
