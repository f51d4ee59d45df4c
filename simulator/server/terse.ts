import type { Answer } from './answers';
import type { ApiRequest } from './ApiRequest';

/** What is answered though nobody need read it. */
const UNREAD = /^PUT \/api\/health_center\/users\/[^/]+\/reports\/[^/]+$/;

/** Their values are ids, or lists of them. */
const ID_FIELDS = /(^|_)id$|^(uid|convid|members|familyId|skip_to)$/;

/**
 * The same answer of a server that says no more than it must. Lists without members come without a body, changes are
 * answered with a document that holds nothing, fields without a value are missing, and ids are numbers where they can be.
 */
export function terse(answer: Answer, { method, path }: ApiRequest): Answer {
  if (!path.startsWith('/api/') || answer.status >= 300) return answer;
  if (UNREAD.test(`${method} ${path}`)) return { status: 204 };
  if (!answer.body) return method === 'GET' ? answer : { status: 200, type: 'application/json', body: '{}' };
  const document = JSON.parse(String(answer.body)) as { entities?: unknown[] };
  if (document.entities?.length === 0) return { ...answer, body: '' };
  return { ...answer, type: 'application/json', body: JSON.stringify(withLess(document)) };
}

/** Also for what goes through a socket. */
export function withLess<Data>(data: Data): Data {
  const write = (name: string, value: unknown) => {
    if (ID_FIELDS.test(name)) return Array.isArray(value) ? value.map(asNumber) : asNumber(value);
    return value;
  };
  return JSON.parse(JSON.stringify(data, write), (name, value: unknown) =>
    isEmpty(value) && !isPlace(name) && !isSign(name) ? undefined : value,
  );
}

const asNumber = (id: unknown) => (typeof id === 'string' && /^[1-9]\d{0,14}$/.test(id) ? Number(id) : id);

const isEmpty = (value: unknown) => value === null || value === '' || (typeof value === 'object' && !Object.keys(value).length);

/** What is missing in a list would move all that follows. */
const isPlace = (name: string) => /^\d*$/.test(name);

/** That it is there says something, whatever it holds: a reader takes fingers, and a coupon is for single items. */
const isSign = (name: string) => name === 'fingerprints' || name === 'designated_item';
