import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

import { resources } from './resources';
import { isRequestTo, type ApiRequest, type RequestFilter } from './server/ApiRequest';
import { Faults, type Fault } from './server/Faults';
import { LiveEvents } from './server/LiveEvents';
import { servePhonePage } from './server/phonePage';
import { serveApi } from './server/serveApi';
import { Sockets } from './server/Sockets';
import type { staticFiles } from './server/staticFiles';
import { Accounts, type Profile } from './world/Accounts';
import type { AppVersion } from './world/AppVersion';
import { Channels } from './world/Channels';
import { addDemoAccount, DEMO } from './world/addDemoAccount';
import { HealthData } from './world/HealthData';
import { PushUsers } from './world/PushUsers';
import { SmsCentre } from './world/SmsCentre';
import { Toilets } from './world/Toilets';
import { ObjectStorage } from './world/ObjectStorage';

const apiPaths = /^\/(api|cms|simulator|storage|talven)\//;

/** Everything outside the phone. Tests hold this object and steer it. */
export class Simulator {
  url = '';
  isLineCut = false;
  /** Every request to the API, oldest first. */
  readonly requests: ApiRequest[] = [];

  /** What the app can be updated to, newest first. */
  appVersions: AppVersion[] = [];
  /** The Unix second from which the agreements hold: who agreed earlier is asked again. */
  agreementsVersion = 1704067200;

  readonly events = new LiveEvents();
  readonly accounts = new Accounts(this.events);
  readonly sockets = new Sockets(this.accounts);
  readonly channels = new Channels(this.sockets);
  readonly sms = new SmsCentre(this.events);
  readonly storage = new ObjectStorage();
  readonly pushUsers = new PushUsers();
  readonly healthData = new HealthData();
  readonly toilets = new Toilets(this.events);
  readonly faults = new Faults();
  readonly routes = resources.flatMap((group) => group(this));

  private readonly server = createServer((request, response) => {
    this.serve(request, response).catch((error: unknown) => {
      console.error(`${request.url} failed:`, error);
      response.destroy();
    });
  });

  constructor(private readonly serveAppFile: ReturnType<typeof staticFiles>) {
    this.server.on('upgrade', (request, line, head) =>
      this.isLineCut ? line.destroy() : this.sockets.accept(request, line, head),
    );
    addDemoAccount(this);
    this.healthData.fillDemoAccount(this.accounts.ofMobile(DEMO)!);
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
    await once(this.server, 'close');
  }

  addAccount(account: Profile & { uid?: string }) {
    return this.accounts.add(account);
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
    return this.serveAppFile(path, request, response);
  }
}
