import { NetworkError, type HttpResponse } from '../../platform/http';
import { phone } from '../../platform/phone';
import { timeout, TimeoutError } from '../async/time';
import { clock, stopwatch } from '../clock';
import { CONFIG } from './config';
import { RequestError } from './errors';

/** How long people wait for an answer, at most. */
export const USUAL_PATIENCE_MS = 15_000;

/** How often a request is sent again at most. */
export const USUAL_RETRIES = 3;

export type Params = Record<string, string | number | boolean | null | undefined>;

export interface RequestDescription {
  method?: string;
  params?: Params;
  headers?: Record<string, string>;
  body?: unknown;
  /** These three: see `HttpRequest`. */
  isAwaited?: boolean;
  ownLine?: boolean;
  redirect?: 'error';
}

export function paramsToUrlString(params: Params) {
  return Object.entries(params)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value).replace(HALF_EMOJI, '\ufffd'))}`)
    .join('&');
}

/** Names are cut to a length, also in the middle of one. An address cannot hold that. */
const HALF_EMOJI = /[\ud800-\udfff]/gu;

/** Completes with the response whatever its status. A `timeoutMillis` of 0 sets no limit. */
export async function httpAsync(
  url: string,
  { method = 'GET', params = {}, headers = {}, ...more }: RequestDescription & { body?: string } = {},
  timeoutMillis = 0,
): Promise<HttpResponse> {
  const query = paramsToUrlString(params);
  const waited = stopwatch();
  const waiting = new AbortController();
  const request = { method, headers, ...more, signal: waiting.signal };
  const answer = phone.http.request(query ? `${url}?${query}` : url, request);
  const response = await Promise.race([answer, timeout(timeoutMillis)]).finally(() => waiting.abort());
  // Toilets are asked directly, too, and have clocks of their own.
  if (url.startsWith(CONFIG.api_endpoint)) clock.learn(response.header('Date'), waited());
  return response;
}

/** Sends JSON; fails with a `RequestError` when the status is 400 or higher. */
export async function requestAsync(url: string, request: RequestDescription = {}, timeoutMillis = 0) {
  const response = await httpAsync(
    url,
    {
      ...request,
      headers: { Accept: 'application/json', 'Content-Type': 'application/json', ...request.headers },
      body: request.body === undefined || request.body === null ? undefined : JSON.stringify(request.body),
    },
    timeoutMillis,
  );
  if (response.status >= 400) throw new RequestError(response.status, await errorProperties(response));
  return response;
}

async function errorProperties(response: HttpResponse) {
  try {
    const document = (await response.json()) as { properties?: object } | null;
    return document?.properties ?? document ?? {};
  } catch (error) {
    console.warn('Cannot read the error document', error);
    return {};
  }
}

export type RetryRule = (error: unknown, retries: number, request: RequestDescription & { url: string }) => boolean;

/** A repeated POST could act twice, so only the harmless methods are sent again when no answer came. */
export const DefaultShouldRetryStrategy: RetryRule = (error, retries, { method = 'GET' }) =>
  retries !== 0 &&
  ['GET', 'HEAD', 'PUT', 'DELETE'].includes(method) &&
  (error instanceof NetworkError || error instanceof TimeoutError);

export const shouldRetry: RetryRule = (error, retries, request) =>
  DefaultShouldRetryStrategy(error, retries, request) || (error as RequestError).status >= 500;

/** Up to 1 + `retries` attempts, back to back, each with its own time-out. */
export async function requestWithRetry(
  url: string,
  request: RequestDescription = {},
  { timeoutMillis = 0, retries = USUAL_RETRIES, shouldRetry = DefaultShouldRetryStrategy, _requestAsync = requestAsync } = {},
): Promise<HttpResponse> {
  for (let left = retries; ; left--) {
    try {
      return await _requestAsync(url, request, timeoutMillis);
    } catch (error) {
      if (left <= 0 || !shouldRetry(error, left, { url, ...request })) throw error;
    }
  }
}
