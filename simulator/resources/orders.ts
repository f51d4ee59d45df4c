/*
 * Lists the orders of the signed-in account, narrowed to one status if the query names one; a
 * missing or empty status keeps them all.
 */
import { collection } from '../server/answers';
import { signedIn, type ResourceGroup } from '../server/routes';

export const orders: ResourceGroup = () => [
  signedIn('GET /api/health_center/users/:uid/orders', ({ account, query: { status } }) =>
    collection(account.orders.filter((order) => !status || order.status === status)),
  ),
];
