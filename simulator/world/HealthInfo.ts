import { done, Refusal, resource } from '../server/answers';
import { signedIn } from '../server/routes';
import type { Account } from './Accounts';
import type { World } from './World';

interface HealthArchive {
  hobby?: object;
  diet_habit?: object;
  diseases?: object[];
}

/** What people have told of their health. */
export class HealthInfo implements World {
  /** By uid. A new account has none. */
  readonly archives = new Map<string, HealthArchive>();

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/health_info', ({ account }) => {
      const archive = this.archives.get(account.uid);
      if (!archive) throw new Refusal(404, 'NotFound', 'The account has no health archive yet');
      return resource(archive);
    }),

    signedIn('PATCH /api/health_center/users/:uid/health_info', ({ account, body }) => {
      const [field = '', ...more] = Object.keys(body);
      if (more.length || !isGood(field, body[field])) {
        throw new Refusal(400, 'InvalidParameter', 'Expected one field of the archive with a value that fits it');
      }
      this.archives.set(account.uid, { ...this.archives.get(account.uid), ...body });
      return done;
    }),
  ];

  fillDemoAccount({ uid }: Account) {
    this.archives.set(uid, {
      diseases: [{ term_ref: 'health_tags:high_uric', value: '高尿酸', start_date: '2021-06-15' }],
      hobby: { drinkingAge: '6', drinkingAmount: '10', concentration: '12' },
      diet_habit: { highPurine: true },
    });
  }
}

const isObject = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

const isGood = (field: string, value: unknown) =>
  field === 'diseases'
    ? Array.isArray(value) && value.every(isObject)
    : ['hobby', 'diet_habit'].includes(field) && isObject(value);
