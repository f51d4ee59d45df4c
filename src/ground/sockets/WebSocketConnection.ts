import { phone } from '../../platform/phone';
import type { PhoneWebSocket } from '../../platform/webSockets';
import { sleep } from '../async';
import { stopwatch } from '../clock';
import { paramsToUrlString, type Params } from '../requests/request';
import { FIELD_DATA, FIELD_NAME, MESSAGE_NAME_HB, MESSAGE_NAME_SYS_ERR, type SocketFrame } from './frames';

export const STATE_CONNECTING = 0;
export const STATE_OPEN = 1;
export const STATE_CLOSING = 2;
export const STATE_CLOSED = 3;

const CHECK_MS = 1000;

export interface SocketEvent<Data = unknown> {
  name: string;
  data: Data;
}

type SocketEventHandler<Data = unknown> = (event: SocketEvent<Data>) => unknown;

export interface ConnectionOptions {
  params?: Params;
  /** They travel in the first frame, where no log of addresses shows them. */
  headers?: Record<string, string>;
  /** After so long without a heartbeat of the server the line counts as dead. */
  heartbeatTimeoutMillis?: number;
}

/**
 * One socket, from its opening to its end; a `SocketReconnector` keeps a line open for longer. Besides the server's
 * events its handlers get "connect", from when on `emit` may be called, and "close".
 */
export class WebSocketConnection {
  private readonly handlers = new Map<string, Set<SocketEventHandler>>();
  private readonly headers: Record<string, string>;
  private readonly heartbeatTimeoutMillis: number;
  private readonly socket: PhoneWebSocket;
  private sinceHeartbeat = stopwatch();

  constructor(
    readonly url: string,
    { params = {}, headers = {}, heartbeatTimeoutMillis = 90_000 }: ConnectionOptions = {},
  ) {
    this.headers = headers;
    this.heartbeatTimeoutMillis = heartbeatTimeoutMillis;
    const query = paramsToUrlString(params);
    this.socket = phone.webSockets.open(query ? `${url}?${query}` : url, {
      onOpen: () => this.guard(() => this.onOpen()),
      onMessage: (text) => this.guard(() => this.onMessage(text)),
      onClose: () => this.tell('close'),
    });
    void this.watchHeartbeat();
  }

  /** Names the type of the event's data; nobody checks what the server sends. */
  on<Data = unknown>(name: string, handler: SocketEventHandler<Data>) {
    const handlers = this.handlers.get(name) ?? new Set();
    this.handlers.set(name, handlers.add(handler as SocketEventHandler));
  }

  emit(name?: string | null, data?: unknown) {
    this.send({ [FIELD_NAME]: name ?? undefined, [FIELD_DATA]: data ?? undefined });
  }

  close() {
    if (this.isAlive) this.socket.close();
  }

  get isAlive() {
    return this.socket.state === STATE_CONNECTING || this.isOpen;
  }

  get isOpen() {
    return this.socket.state === STATE_OPEN;
  }

  private send(frame: SocketFrame) {
    this.socket.send(JSON.stringify(frame));
  }

  private onOpen() {
    this.send({ h: this.headers });
    this.tell('connect');
  }

  private onMessage(text: string) {
    const { [FIELD_NAME]: name = '', [FIELD_DATA]: data } = JSON.parse(text) as SocketFrame;
    if (name === MESSAGE_NAME_SYS_ERR) {
      console.error(`WebsocketSysErr: ${text}`);
    } else if (name === MESSAGE_NAME_HB) {
      this.sinceHeartbeat = stopwatch();
      this.emit(MESSAGE_NAME_HB);
    } else {
      this.tell(name, data);
    }
  }

  private tell(name: string, data?: unknown) {
    this.handlers.get(name)?.forEach((handler) => void this.run(handler, { name, data }));
  }

  private async run(handler: SocketEventHandler, event: SocketEvent) {
    try {
      await handler(event);
    } catch (error) {
      console.error(`Handler of socket event '${event.name}' failed`, error);
    }
  }

  /** A server that breaks the rules is heard no more: the next connection may find it sane. */
  private guard(step: () => void) {
    try {
      step();
    } catch (error) {
      this.close();
      phone.uncaughtErrors.report(error);
    }
  }

  private async watchHeartbeat() {
    while (this.isAlive) {
      await sleep(CHECK_MS);
      if (this.sinceHeartbeat() > this.heartbeatTimeoutMillis) this.close();
    }
  }
}
