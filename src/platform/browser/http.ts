import { fetchHttp } from '../fetchHttp';
import { NetworkError, type Http } from '../http';

// While one request waits for its answer, the browser's cache would hold back all others to the same address.
const { request: send } = fetchHttp({ cache: 'no-store' });

/** A browser opens six lines to a server. The app's own screens load through them, too, also while it is silent. */
let freeLines = 4;
const waiting: (() => void)[] = [];

export const http: Http = {
  async request(url, request) {
    if (freeLines > 0) freeLines--;
    else await new Promise<void>((resolve) => waiting.push(resolve));
    try {
      if (request.signal?.aborted) throw new NetworkError();
      return await Promise.race([send(url, request), endOf(request.signal)]);
    } finally {
      const next = waiting.shift();
      if (next) next();
      else freeLines++;
    }
  },
};

const endOf = (signal?: AbortSignal) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(new NetworkError())));
