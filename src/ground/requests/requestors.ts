import { NetworkError, type HttpResponse } from '../../platform/http';
import { CONFIG } from './config';
import { RequestError } from './errors';
import { inTurn } from './inTurn';
import { requestWithRetry, shouldRetry, USUAL_PATIENCE_MS, USUAL_RETRIES, type Params, type RequestDescription } from './request';
import { SirenMimeType, transformFromSirenArray, transformFromSirenObj, type SirenDocument } from './siren';

export interface RequestOptions {
  request?: RequestDescription;
  config?: {
    timeoutMillis?: number;
    retries?: number;
    transformer?: (document: SirenDocument) => unknown;
    /** The id of the record that it changes. Whoever changes one last has the last word. */
    changes?: string;
    /** It carries the code of an SMS. A refusal speaks of that, whatever its status, and not of the session. */
    hasCode?: boolean;
  };
  session?: { token?: string };
}

/** For an answer that is a list. */
export const forList = (params: Params = {}): RequestOptions => ({
  request: { params },
  config: { transformer: transformFromSirenArray },
});

/**
 * Asks the server and completes with the transformed body. An answer without a body gives an empty list, or no value, so
 * callers name the type that they expect and allow for `undefined`.
 */
export type Requestor = <Result = unknown>(path: string, options?: RequestOptions) => Promise<Result | undefined>;

type SessionExpiredHandler = (session: RequestOptions['session']) => void;

/**
 * An id can come from a link, and be ".." or nothing. The path would then name what lies above: who deletes an action would
 * delete the account.
 */
const leadsElsewhere = (path: string) => /\/\.{0,2}(\/|$)/.test(path.split('?')[0]!);

const isEmpty = ({ status, header }: HttpResponse) => status === 204 || header('Content-Length') === '0';

/** All members of a document can be missing. */
const isSiren = (document: unknown) =>
  ['class', 'properties', 'entities', 'actions', 'links'].some((name) => name in Object(document)) ||
  JSON.stringify(document) === '{}';

/** A hotel's network can answer in JSON, too. Every list would then seem to be empty, and every change to be saved. */
export async function documentIn(response: HttpResponse): Promise<SirenDocument> {
  if (isEmpty(response)) return {};
  const document = await response.json();
  if (!isSiren(document) && !response.header('Content-Type')?.includes(SirenMimeType)) throw new NetworkError();
  return (document ?? {}) as SirenDocument;
}

function createRequestor(prefix: string, onSessionExpired?: SessionExpiredHandler): Requestor {
  return async <Result>(path: string, { request = {}, config = {}, session }: RequestOptions = {}) => {
    const { timeoutMillis = USUAL_PATIENCE_MS, retries = USUAL_RETRIES, transformer = transformFromSirenObj, changes } = config;
    const fullPath = prefix + path;
    if (leadsElsewhere(fullPath)) throw new RequestError(400);
    const isContentService = fullPath.includes('/cms');
    const url = CONFIG.api_endpoint + (isContentService ? '' : CONFIG.api_root) + fullPath;
    const headers = session?.token ? { ...request.headers, Authorization: `Bearer ${session.token}` } : request.headers;

    try {
      const send = (isReplaced = () => false) =>
        requestWithRetry(
          url,
          { ...request, headers },
          { timeoutMillis, retries, shouldRetry: (...failure) => !isReplaced() && shouldRetry(...failure) },
        );
      const response = await (changes ? inTurn(changes, request.method !== 'PATCH', send) : send());
      if (isContentService) return transformer((await response.json()) as SirenDocument) as Result;
      if (!isEmpty(response) && !(Number(response.header('Content-Length')) > 0)) return undefined;
      const document = await documentIn(response);
      // Who asks for a list learns from nothing that it is empty. After a change, nothing does not say that all is gone.
      const isAnswer = (request.method ?? 'GET') === 'GET' || document.properties || document.entities;
      return isAnswer ? (transformer(document) as Result) : undefined;
    } catch (error) {
      if (config.hasCode) throw error;
      const status = (error as Partial<RequestError> | undefined)?.status;
      // What was to go is gone, perhaps by this very request, whose first answer was lost.
      if (status === 404 && request.method === 'DELETE') return undefined;
      if (status === 401) {
        console.error('Authentication failed, say, session is expired');
        onSessionExpired?.(session);
      }
      throw error;
    }
  };
}

export const createBaseAPIRequestor = (onSessionExpired?: SessionExpiredHandler) => createRequestor('', onSessionExpired);

export const createHealthCenterAPIRequestor = (onSessionExpired?: SessionExpiredHandler) =>
  createRequestor('/health_center', onSessionExpired);

export const createAppRuntimeAPIRequestor = (onSessionExpired?: SessionExpiredHandler) =>
  createRequestor('/app_runtime', onSessionExpired);

export const createCMSAPIRequestor = () => createRequestor('/cms/app');
