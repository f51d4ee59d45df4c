/*
 * Answers API requests for the simulator, or for another service with its own routes. A request is
 * read whole, logged, matched with a planned fault and carried out by the first route that fits;
 * the fault may replace, change, delay or drop the answer. Routes turn a request down by throwing
 * a Refusal, which becomes an error answer here.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { unescape } from 'node:querystring';
import { buffer } from 'node:stream/consumers';
import { setTimeout as sleep } from 'node:timers/promises';

import { clock } from '../clock';
import type { Simulator } from '../Simulator';
import { error, Refusal, type Answer } from './answers';
import { describeRequest } from './ApiRequest';
import { spoil } from './Faults';
import type { Call, Route } from './routes';
import { terse } from './terse';

/** The app can be served from elsewhere. */
const crossOriginHeaders = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
  'Access-Control-Allow-Headers': 'Authorization, Content-Type, token',
  'Access-Control-Expose-Headers': 'Content-Length, Date',
  'Access-Control-Max-Age': '600',
};

/** `service` is what answers, when it is not the health center. */
export async function serveApi(
  simulator: Simulator,
  message: IncomingMessage,
  response: ServerResponse,
  service: Pick<Simulator, 'routes' | 'isLineCut'> = simulator,
) {
  if (service.isLineCut) return response.destroy();
  if (message.method === 'OPTIONS') return response.writeHead(204, crossOriginHeaders).end();

  const bytes = await buffer(message).catch(() => null);
  if (!bytes) return; // the page went away while it was sending

  // Called twice, for the log and again when the work is done, because the account of a token may
  // change during the travel time between.
  const findAccount = () => simulator.accounts.ofToken(message.headers.authorization?.replace(/^Bearer /, ''));
  const travel = async () => simulator.travelMillis && sleep(simulator.travelMillis);
  const request = { ...describeRequest(message, bytes), uid: findAccount()?.uid };
  // Logging and taking the fault come before any wait, so a fault with one use left goes to the
  // request that was read first, however long the travel takes.
  simulator.requests.push(request);
  const fault = simulator.faults.take(request);
  await travel();

  if (fault?.cut) return response.destroy();
  // Handed to spoil as a function, so that a fault with its own status, page or JSON can answer
  // without the work being done.
  const carryOut = async () => {
    const full = await answerTo({ ...request, bytes, account: findAccount(), params: {} }, service.routes);
    return simulator.isTerse ? terse(full, request) : full;
  };
  const answer = await (fault ? spoil(fault, carryOut) : carryOut());
  // The work is done by now: what comes late is the answer, and it may tell of what has changed since.
  if (fault?.delay) await sleep(fault.delay);
  if (fault?.hold) await fault.released;
  await travel();
  // Looks at the line again, since it may have been cut during the waits above.
  if (fault?.lost || service.isLineCut) return response.destroy();

  const { status, type, body = '', location } = answer;
  // Setting Date, even to '', keeps Node from adding the real time. Content-Length counts bytes,
  // not characters: '悦' makes 3.
  response.writeHead(status, {
    ...crossOriginHeaders,
    'Cache-Control': 'no-store',
    Date: clock.isMoving ? '' : new Date(clock.now()).toUTCString(),
    ...(location && { Location: location }),
    ...(type && { 'Content-Type': type }),
    ...(type && !fault?.withoutLength && { 'Content-Length': Buffer.byteLength(body) }),
  });
  response.end(body);
}

async function answerTo(call: Call, routes: Route[]): Promise<Answer> {
  try {
    for (const { method, path, answer } of routes) {
      const found = method === call.method && path.exec(call.path);
      // The await keeps a rejected promise inside this try; without it, the failure of an async
      // route would slip past the catch.
      if (found) return await answer({ ...call, params: decoded(found.groups) });
    }
    throw new Refusal(404, 'NotFound', `There is no ${call.method} ${call.path}`);
  } catch (cause) {
    if (cause instanceof Refusal) return error(cause.status, { code: cause.code, message: cause.message });
    console.error(`${call.method} ${call.path} failed:`, cause);
    return error(500, { code: 'InternalError', message: String(cause) });
  }
}

/**
 * Runs after the match, so 'a%2Fb' counts as one part of the path and reaches the route as 'a/b'.
 */
const decoded = (params: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(params).map(([name, value]) => [name, unescape(value)]));
