// The phone's line, which reaches this machine only. It stands in for whole answers: what Android makes of cut or packed ones
// is tested beside src/platform/android/http.ts.
import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { readFile } from 'node:fs/promises';

import { WebSocket } from 'ws';

import type { AndroidPhone } from './AndroidPhone';
import { SharedObject } from './SharedObject';
import { mute } from './mute';

const isInReach = (url: string) => new URL(url).hostname === '127.0.0.1';

interface Request {
  method?: string;
  headers?: HeadersInit;
}

export async function ask(url: string, { method, headers }: Request, body?: Uint8Array | null) {
  if (url.startsWith('file:')) return { status: 200, headers: [], body: await readFile(new URL(url)) };
  if (!isInReach(url)) throw new Error(`Unable to resolve host of ${url}`);
  const answer = await fetch(url, { method, headers, body: body && Buffer.from(body) });
  return { status: answer.status, headers: [...answer.headers], body: Buffer.from(await answer.arrayBuffer()) };
}

export function fetchModule({ engine, blobs }: AndroidPhone) {
  const { promising, global } = engine;

  class NativeResponse extends SharedObject {
    answer!: Awaited<ReturnType<typeof ask>>;
    get status() {
      return this.answer.status;
    }
    get _rawHeaders() {
      return engine.own(this.answer.headers);
    }
    text() {
      return promising(() => this.answer.body.toString())();
    }
    arrayBuffer() {
      return promising(() => global.Uint8Array.from(this.answer.body).buffer)();
    }
  }

  class NativeRequest {
    constructor(private readonly response: NativeResponse) {}
    start = promising(async (...request: Parameters<typeof ask>) => void (this.response.answer = await ask(...request)));
    cancel() {}
  }

  const unstable_createBlobData = promising((bytes: Uint8Array) => {
    const id = randomUUID();
    blobs.set(id, Buffer.from(bytes));
    return id;
  });

  return { NativeResponse, NativeRequest, unstable_createBlobData };
}

export function webSocketModule(phone: AndroidPhone) {
  const { engine, sockets } = phone;
  const answerOrEnd = (socket: WebSocket, answer: string) =>
    engine.waitFor(Promise.race([once(socket, answer), once(socket, 'close')]));
  return mute({
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      const fail = ({ message }: Error) => phone.emit('websocketFailed', { id, message });
      if (!isInReach(url)) return setImmediate(fail, new Error(`Unable to resolve host of ${url}`));
      const socket = new WebSocket(url)
        .setMaxListeners(0)
        .on('open', () => phone.emit('websocketOpen', { id, protocol: '' }))
        .on('message', (data) => phone.emit('websocketMessage', { id, type: 'text', data: String(data) }))
        .on('close', (code) => phone.emit('websocketClosed', { id, code, reason: '' }))
        .on('error', fail);
      sockets.set(id, socket);
      answerOrEnd(socket, 'open');
    },
    send(text: string, id: number) {
      const socket = sockets.get(id);
      if (socket?.readyState !== WebSocket.OPEN) return;
      socket.send(text);
      // The pong tells that the server has read the text.
      socket.ping();
      answerOrEnd(socket, 'pong');
    },
    close(_code: number, _reason: string, id: number) {
      const socket = sockets.get(id);
      if (socket?.readyState === WebSocket.OPEN) socket.close(); // the real one knows no others
    },
  });
}
