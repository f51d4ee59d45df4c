/*
 * Stores and hands out files without a bearer token, since the signature in the query takes its
 * place. Both routes pass through fileFor, so a PUT can fill a file that storage already knows but
 * not create one.
 */
import { done, Refusal } from '../server/answers';
import { anyone, type ResourceGroup } from '../server/routes';

export const storage: ResourceGroup = ({ storage }) => {
  function fileFor(method: 'GET' | 'PUT', name: string, query: Record<string, string>) {
    // Comes before the lookup, so a bad signature gets 403 whether or not the name exists.
    if (!storage.isSigned(method, name, query)) throw new Refusal(403, 'AccessDenied', 'The signature is wrong or has expired');
    const file = storage.find(name);
    if (!file) throw new Refusal(404, 'NotFound', `There is no file ${name}`);
    return file;
  }

  return [
    anyone('PUT /storage/:name', ({ params, query, bytes }) => {
      fileFor('PUT', params.name, query).bytes = bytes;
      return done;
    }),

    anyone('GET /storage/:name', ({ params, query }) => {
      const { type, bytes } = fileFor('GET', params.name, query);
      return { status: 200, type, body: bytes };
    }),
  ];
};
