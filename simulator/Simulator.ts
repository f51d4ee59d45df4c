import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

import { clock } from './clock';
import { isRequestTo, type ApiRequest, type RequestFilter } from './server/ApiRequest';
import type { Bundler } from './server/Bundler';
import { Faults, type Fault } from './server/Faults';
import { LiveEvents } from './server/LiveEvents';
import { servePhonePage } from './server/phonePage';
import type { Route } from './server/routes';
import { serveApi } from './server/serveApi';
import { Sockets } from './server/Sockets';
import type { staticFiles } from './server/staticFiles';
import { withLess } from './server/terse';
import * as worlds from './world';
import { Accounts, type Profile } from './world/Accounts';
import { addDemoAccount } from './world/addDemoAccount';
import { AIR } from './world/bluetooth/Bluetooth';
import type { World } from './world/World';

const apiPaths = /^\/(api|authorize|cms|open_web|simulator|sites|storage|talven)\//;

type Worlds = { readonly [Name in keyof typeof worlds]: InstanceType<(typeof worlds)[Name]> };

/** Declares a field for each world; the simulator's constructor fills them. */
const HasWorlds = Object as unknown as new () => Worlds;

/** Everything outside the phone. Tests hold this object and steer it. */
export class Simulator extends HasWorlds {
  url = '';
  isLineCut = false;
  /** Says no more than a server must. What it usually says beyond that, others may leave out. */
  isTerse = false;
  /** Every request to the API, oldest first. The last ones can still be on their way. */
  readonly requests: ApiRequest[] = [];

  /** Every server of a test goes by it. */
  readonly clock = clock;
  readonly events = new LiveEvents();
  readonly accounts = new Accounts(this.events);
  readonly demo = addDemoAccount(this.accounts);
  readonly sockets = new Sockets(this.accounts, (data) => (this.isTerse && data ? withLess(data) : data));
  readonly faults = new Faults();
  readonly routes: Route[];

  private lastMobile = 18800000000;
  private readonly server = createServer((request, response) => {
    this.serve(request, response).catch((error: unknown) => {
      console.error(`${request.url} failed:`, error);
      response.destroy();
    });
  });

  constructor(
    private readonly serveAppFile: ReturnType<typeof staticFiles>,
    readonly travelMillis: number,
    private readonly bundler?: Bundler,
  ) {
    super();
    this.server.on('upgrade', (request, line, head) => {
      if (request.url?.startsWith(AIR)) void this.bluetooth.accept(request, line, head);
      else if (bundler && !apiPaths.test(request.url ?? '')) bundler.passLine(request, line, head);
      else if (this.isLineCut) line.destroy();
      else this.sockets.accept(request, line, head);
    });
    const created = Object.entries(worlds).map(([name, World]): [string, World] => [name, new World(this)]);
    Object.assign(this, Object.fromEntries(created));
    this.routes = created.flatMap(([, { routes }]) => routes);
    this.accounts.onAdd = (account) => created.forEach(([, world]) => world.welcome?.(account));
    this.accounts.onAdd(this.demo);
    created.forEach(([, world]) => world.fillDemoAccount?.(this.demo));
  }

  async listen(port: number, host: string) {
    this.server.listen(port, host);
    await once(this.server, 'listening');
    const { address, port: actualPort } = this.server.address() as AddressInfo;
    this.url = `http://${address === '0.0.0.0' || address === '::' ? '127.0.0.1' : host}:${actualPort}`;
  }

  async close() {
    this.server.close();
    this.server.closeAllConnections();
    this.sockets.drop();
    this.bluetooth.drop();
    this.toilets.switchOff();
    await once(this.server, 'close');
    clock.reset();
  }

  addAccount(account: Profile & { uid?: string }) {
    return this.accounts.add(account);
  }

  /** Somebody who has answered the app's first questions. */
  addPerson(profile: Partial<Profile> = {}) {
    return this.accounts.add({ mobile: String(++this.lastMobile), name: '周然', gender: 'M', birth_date: 0, ...profile });
  }

  accountOf(mobile: string) {
    return this.accounts.ofMobile(mobile);
  }

  /** The code in the newest SMS to this number. */
  smsTo(mobile: string) {
    return this.sms.codeSentTo(mobile);
  }

  requestsTo(method: string, path: string | RegExp, only?: RequestFilter) {
    return this.requests.filter((request) => isRequestTo(request, method, path, only));
  }

  /** What goes wrong with the next requests: `next('POST', '/api/auth/vericode', { times: 3, status: 503 })`. */
  next(method: string, path: string | RegExp, fault: Fault) {
    return this.faults.next(method, path, fault);
  }

  /** As if the server were switched off; the app itself still loads. */
  cutLine() {
    this.isLineCut = true;
    this.sockets.drop();
  }

  restoreLine() {
    this.isLineCut = false;
  }

  private async serve(request: IncomingMessage, response: ServerResponse) {
    // A browser quietly repeats a request when a connection that it has used before ends without an answer.
    // On a fresh one the app gets to see what happened.
    response.shouldKeepAlive = false;
    const [path = '/'] = (request.url ?? '/').split('?');
    if (path === '/simulator/events') return this.events.serve(response);
    if (apiPaths.test(path)) return serveApi(this, request, response);
    if (/^\/phone(\/|$)/.test(path)) return servePhonePage(path, response);
    if (this.bundler) return this.bundler.passRequest(request, response);
    return this.serveAppFile(path, request, response);
  }
}
