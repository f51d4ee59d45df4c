import { fetchHttp } from '../fetchHttp';
import { NetworkError, type Http, type HttpRequest } from '../http';

/** A browser opens six lines to a server. The app's own screens load through the others, also while it is silent. */
const LINES = 4;

/** What is asked so soon after a tap is asked because of it. */
const TAP_MS = 2000;

enum Urgency {
  HasTime,
  Usual,
  AfterTap,
  Awaited,
}

interface Waiting {
  urgency: Urgency;
  start: () => void;
}

// While one request waits for its answer, the browser's cache would hold back all others to the same address.
const { request: send, transfer } = fetchHttp({ send: (url, request) => fetch(url, { cache: 'no-store', ...request }) });

const waiting: Waiting[] = [];
let busyLines = 0;
let lastTap = -Infinity;

document.addEventListener('click', () => (lastTap = performance.now()), { capture: true });

export const http: Http = {
  transfer,

  async request(url, request) {
    if (request.ownLine) return send(url, request);
    await new Promise<void>((start) => {
      waiting.push({ urgency: urgencyOf(request), start });
      startWaiting();
    });
    try {
      if (request.signal?.aborted) throw new NetworkError();
      return await Promise.race([send(url, request), endOf(request.signal)]);
    } finally {
      busyLines--;
      startWaiting();
    }
  },
};

function urgencyOf({ isAwaited, method }: HttpRequest) {
  if (isAwaited !== undefined) return isAwaited ? Urgency.Awaited : Urgency.HasTime;
  return method !== 'GET' || performance.now() - lastTap < TAP_MS ? Urgency.AfterTap : Urgency.Usual;
}

function startWaiting() {
  const urgency = Math.max(...waiting.map((request) => request.urgency));
  const isForSomebody = urgency >= Urgency.AfterTap;
  // The last line is kept for somebody who waits: when the server leaves the others unanswered, they are lost for a minute.
  if (!waiting.length || busyLines >= (isForSomebody ? LINES : LINES - 1)) return;
  const equals = waiting.filter((request) => request.urgency === urgency);
  // Of what nobody waits for, the newest is for what shows by now.
  const next = isForSomebody ? equals[0]! : equals.at(-1)!;
  waiting.splice(waiting.indexOf(next), 1);
  busyLines++;
  next.start();
  startWaiting();
}

const endOf = (signal?: AbortSignal) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(new NetworkError())));
