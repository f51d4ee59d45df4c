import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

import { WebSocketServer, type WebSocket } from 'ws';

import type { Account, Accounts } from '../world/Accounts';
import { pathPattern, type ParameterNames } from './routes';

const ROOT = '/api/health_center';
const HEARTBEAT_MS = 30_000;

/** What a server makes of the data that it is to send. */
type Edit = (data: unknown) => unknown;

interface Frame {
  n?: string;
  d?: unknown;
  h?: Record<string, string>;
}

/** The server's end of one socket of a phone. */
class ServerSocket {
  /** Every frame of the phone but the first, which is the headers. */
  readonly received: Frame[] = [];
  readonly query: Record<string, string>;
  private isFrozen = false;

  constructor(
    private readonly socket: WebSocket,
    /** Without what all paths begin with: '/users/1/channels/service'. */
    readonly path: string,
    query: string | undefined,
    readonly account: Account,
    private readonly edit: Edit,
  ) {
    this.query = Object.fromEntries(new URLSearchParams(query));
  }

  send(name: string, data?: unknown) {
    this.sendText(JSON.stringify({ n: name, d: this.edit(data) }));
  }

  /** For what no sane server sends. */
  sendText(text: string) {
    if (!this.isFrozen) this.socket.send(text);
  }

  /** Ends the line as a lost network does, without a word. */
  drop() {
    this.socket.terminate();
  }

  /** The line stays, but nothing comes through it any more, not even an answer to its closing. */
  freeze() {
    this.isFrozen = true;
    this.socket.pause();
  }
}

interface SocketRoute {
  path: RegExp;
  onOpen: (socket: ServerSocket, params: Record<string, string>) => void;
  onFrame: (frame: Frame, socket: ServerSocket) => void;
}

/** The sockets of all phones. Tests look into them, and let them fail. */
export class Sockets {
  /** Those that are open and signed in, oldest first. */
  readonly open: ServerSocket[] = [];
  /** Turns new sockets away. */
  isRefusing = false;
  holdsHeartbeats = false;

  private readonly routes: SocketRoute[] = [];
  private readonly server = new WebSocketServer({ noServer: true });

  constructor(
    private readonly accounts: Accounts,
    private readonly edit: Edit,
  ) {}

  /** Lets phones connect to such a path. Below ':uid' only that account may. */
  serve<Path extends string>(
    path: Path,
    onOpen: (socket: ServerSocket, params: Record<ParameterNames<Path>, string>) => void = () => {},
    /** Hears what phones say there, after the first frame. */
    onFrame: SocketRoute['onFrame'] = () => {},
  ) {
    this.routes.push({ path: pathPattern(path), onOpen, onFrame });
  }

  at(path: string | RegExp) {
    return this.open.filter((socket) => (typeof path === 'string' ? socket.path === path : path.test(socket.path)));
  }

  /** Tells every phone that listens there. */
  send(path: string, name: string, data?: unknown) {
    this.at(path).forEach((socket) => socket.send(name, data));
  }

  drop() {
    this.server.clients.forEach((client) => client.terminate());
  }

  accept(request: IncomingMessage, line: Duplex, head: Buffer) {
    const [path = '', query] = (request.url ?? '').split('?');
    const route = this.routes.find((candidate) => path.startsWith(ROOT) && candidate.path.test(path.slice(ROOT.length)));
    line.on('error', () => line.destroy()); // the phone went away meanwhile
    if (this.isRefusing || !route) return line.end(`HTTP/1.1 ${route ? 503 : 404} Refused\r\n\r\n`);
    this.server.handleUpgrade(request, line, head, (client) => this.greet(client, route, path.slice(ROOT.length), query));
  }

  /** A phone says who it is in its first frame, and is not answered before. */
  private greet(client: WebSocket, route: SocketRoute, path: string, query?: string) {
    client.on('error', () => client.terminate());
    client.once('message', (first) => {
      const account = this.accounts.ofToken(frameOf(first).h?.Authorization?.replace(/^Bearer /, ''));
      const params = { ...route.path.exec(path)?.groups };
      if (!account || (params.uid ?? account.uid) !== account.uid) return client.close();
      const socket = new ServerSocket(client, path, query, account, this.edit);
      this.follow(client, socket, route.onFrame);
      route.onOpen(socket, params);
    });
  }

  private follow(client: WebSocket, socket: ServerSocket, onFrame: SocketRoute['onFrame']) {
    this.open.push(socket);
    client.on('message', (text) => {
      const frame = frameOf(text);
      socket.received.push(frame);
      onFrame(frame, socket);
    });
    const heartbeat = setInterval(() => this.holdsHeartbeats || socket.send('_hb'), HEARTBEAT_MS);
    client.on('close', () => {
      clearInterval(heartbeat);
      this.open.splice(this.open.indexOf(socket), 1);
    });
  }
}

function frameOf(text: unknown): Frame {
  try {
    return Object(JSON.parse(String(text)));
  } catch {
    return {};
  }
}
