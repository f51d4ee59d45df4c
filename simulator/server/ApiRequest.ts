import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import { isDeepStrictEqual } from 'node:util';

/** A request as the log keeps it. */
export interface ApiRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: IncomingHttpHeaders;
  /** The fields of the JSON body; none when there was no such body. */
  body: Record<string, unknown>;
  /** The account whose bearer token came with it. */
  uid?: string;
}

/** Picks some requests out of all: by the account whose bearer token they carry, or by fields of the query or the body. */
export interface RequestFilter {
  uid?: string;
  query?: Record<string, string>;
  body?: Record<string, unknown>;
}

export function describeRequest({ method = '', url = '', headers }: IncomingMessage, bytes: Buffer): ApiRequest {
  const [path = '', query] = url.split('?');
  return { method, path, query: Object.fromEntries(new URLSearchParams(query)), headers, body: fieldsOf(headers, bytes) };
}

function fieldsOf(headers: IncomingHttpHeaders, bytes: Buffer) {
  if (!headers['content-type']?.includes('json')) return {};
  try {
    return Object(JSON.parse(bytes.toString()));
  } catch {
    return {};
  }
}

export const isRequestTo = (
  request: ApiRequest,
  method: string,
  path: string | RegExp,
  { uid, query = {}, body = {} }: RequestFilter = {},
) =>
  request.method === method &&
  (typeof path === 'string' ? request.path === path : path.test(request.path)) &&
  (uid === undefined || request.uid === uid) &&
  Object.entries(query).every(([name, value]) => request.query[name] === value) &&
  Object.entries(body).every(([name, value]) => isDeepStrictEqual(request.body[name], value));
