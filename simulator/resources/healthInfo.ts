/*
 * Reads and changes the health archive of the signed-in account. A PATCH replaces one field as a
 * whole, and the first one also creates the archive, after which GET no longer answers 404.
 */
import { done, Refusal, resource } from '../server/answers';
import { signedIn, type ResourceGroup } from '../server/routes';

export const healthInfo: ResourceGroup = () => [
  signedIn('GET /api/health_center/users/:uid/health_info', ({ account }) => {
    if (!account.healthArchive) throw new Refusal(404, 'NotFound', 'The account has no health archive yet');
    return resource(account.healthArchive);
  }),

  signedIn('PATCH /api/health_center/users/:uid/health_info', ({ account, body }) => {
    // An empty body leaves the field as '', which isGood turns down, so no field and two fields
    // both end in a 400.
    const [field = '', ...more] = Object.keys(body);
    if (more.length || !isGood(field, body[field])) {
      throw new Refusal(400, 'InvalidParameter', 'Expected one field of the archive with a value that fits it');
    }
    account.healthArchive = { ...account.healthArchive, ...body };
    return done;
  }),
];

const isObject = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

const isGood = (field: string, value: unknown) =>
  field === 'diseases'
    ? Array.isArray(value) && value.every(isObject)
    : ['hobby', 'diet_habit'].includes(field) && isObject(value);
