import { goodPage, goods, shopPage } from '../pages/shopPages';
import { Refusal } from '../server/answers';
import { anyone } from '../server/routes';
import type { World } from './World';

/** The maker's shop, as pages of the web. */
export class Shop implements World {
  readonly routes = [
    anyone('GET /sites/shop', () => shopPage),
    anyone('GET /sites/shop/:id', ({ params }) => {
      const good = goods.find(({ id }) => id === params.id);
      if (!good) throw new Refusal(404, 'NotFound', `The shop has no ${params.id}`);
      return goodPage(good);
    }),
  ];
}
