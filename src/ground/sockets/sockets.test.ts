import { setImmediate as turn } from 'node:timers/promises';

import { afterEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';

import { SocketReconnector, type WebSocketConnection } from '.';
import { startWorld } from '../../../tests/storeWorld';
import { phone } from '../../platform/phone';
import { standardWebSockets } from '../../platform/standardWebSockets';
import { CONFIG } from '../requests';

const MOBILE = '13900000001';

/** A signed-in phone, a server that serves "/line", and a clock that only the test moves. */
async function startLines() {
  const world = await startWorld();
  const appSpace = await world.startApp();
  world.server.addAccount({ uid: '1', mobile: MOBILE });
  const session = await world.signIn(appSpace, MOBILE);
  const { sockets } = world.server;
  sockets.serve('/line');
  sockets.serve('/users/:uid/line');
  const reported = vi.spyOn(world.phone.uncaughtErrors, 'report');
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  const start = Date.now();

  return {
    sockets,
    session,
    reported,
    seconds: () => (Date.now() - start) / 1000,
    keepOpen(prepare = (_connection: WebSocketConnection) => {}) {
      const line = new SocketReconnector(() => {
        const connection = session.connectHealthCenterSocket('/line');
        prepare(connection);
        return connection;
      });
      lines.push(line);
      return line;
    },
  };
}

const lines: SocketReconnector[] = [];
afterEach(() => {
  lines.splice(0).forEach((line) => line.shutdown());
  vi.useRealTimers();
});

/** Lets the network do its part while the clock stands still. */
async function arrives(condition: () => boolean) {
  for (const end = performance.now() + 5000; !condition() && performance.now() < end;) await turn();
  expect(condition()).toBe(true);
}

/** Moves the clock second by second, and gives the network some time in each. */
async function pass(seconds: number, isOver = () => false) {
  for (let second = 0; second < seconds && !isOver(); second++) {
    await vi.advanceTimersByTimeAsync(1000);
    for (let turns = 0; turns < 20; turns++) await turn();
  }
}

test('a line with heartbeats stays open, and each one is answered', async () => {
  const { sockets, keepOpen } = await startLines();
  keepOpen();
  await arrives(() => sockets.open.length === 1);
  const [socket] = sockets.open;
  for (let heartbeats = 1; heartbeats <= 10; heartbeats++) {
    await vi.advanceTimersByTimeAsync(30_000);
    await arrives(() => socket!.received.length === heartbeats);
  }
  expect(sockets.open).toEqual([socket]);
  expect(socket!.received[9]).toEqual({ n: '_hb' });
});

test.for([
  ['falls silent', 0],
  ['is dead, so that nobody answers its closing', 1],
] as const)('a line that %s is closed after 90 s and opened anew', async ([, closingSeconds]) => {
  const { sockets, keepOpen, seconds } = await startLines();
  sockets.holdsHeartbeats = true;
  const closings: number[] = [];
  keepOpen((connection) => connection.on('close', () => closings.push(seconds())));
  await arrives(() => sockets.open.length === 1);
  if (closingSeconds) sockets.open[0]!.freeze();
  const [first] = sockets.open;

  await pass(100, () => closings.length > 0);
  expect(closings[0]! - closingSeconds).toBeGreaterThan(90);
  expect(closings[0]! - closingSeconds).toBeLessThanOrEqual(92);
  await pass(10, () => sockets.open.some((socket) => socket !== first));
  expect(seconds() - closings[0]!).toBeCloseTo(3);
});

test('a clock that is set back closes nothing', async () => {
  const { sockets, keepOpen } = await startLines();
  keepOpen();
  await arrives(() => sockets.open.length === 1);
  const [socket] = sockets.open;
  vi.setSystemTime(Date.now() - 3_600_000);
  await pass(60);
  expect(sockets.open).toEqual([socket]);
});

test('a lost line comes back after 3 s, again and again, until it is shut down', async () => {
  const { sockets, keepOpen } = await startLines();
  const onConnect = vi.fn();
  const onClose = vi.fn();
  const line = keepOpen((connection) => {
    connection.on('connect', onConnect);
    connection.on('close', onClose);
  });
  await arrives(() => sockets.open.length === 1);

  sockets.isRefusing = true;
  sockets.drop();
  await arrives(() => onClose.mock.calls.length === 1);
  await vi.advanceTimersByTimeAsync(2999);
  expect(sockets.open).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  await arrives(() => onClose.mock.calls.length === 2);
  sockets.isRefusing = false;
  await vi.advanceTimersByTimeAsync(3000);
  await arrives(() => sockets.open.length === 1);
  expect(onConnect).toHaveBeenCalledTimes(2);

  line.shutdown();
  line.shutdown();
  await arrives(() => sockets.open.length === 0);
  await pass(10);
  expect(onClose).toHaveBeenCalledTimes(3);
  expect(sockets.open).toHaveLength(0);
});

test('a line that is shut down while it connects never says who it is', async () => {
  const { keepOpen } = await startLines();
  const done = vi.fn();
  /** As on Android, whose native side knows a socket only once it is open: an earlier closing is lost. */
  class NativeSocket extends WebSocket {
    override send = done;
    override close() {
      if (this.readyState === WebSocket.CONNECTING) return;
      done('closed');
      super.close();
    }
  }
  phone.webSockets = standardWebSockets(NativeSocket);
  keepOpen().shutdown();
  await arrives(() => done.mock.calls.length > 0);
  expect(done.mock.calls).toEqual([['closed']]);
});

test('a server that names its events "close" and "connect" still gets one line', async () => {
  const { sockets, keepOpen } = await startLines();
  const onNews = vi.fn();
  keepOpen((connection) => connection.on('news', onNews));
  await arrives(() => sockets.open.length === 1);
  const [socket] = sockets.open;
  for (const name of ['close', 'connect', 'news']) socket!.send(name);
  await arrives(() => onNews.mock.calls.length === 1);
  await pass(4);
  expect(sockets.open).toEqual([socket]);
});

test('the token travels in the first frame, and a stranger is turned away', async () => {
  const { sockets, session } = await startLines();
  const own = session.connectHealthCenterSocket('/users/1/line', { params: { since: 'a b', until: null } });
  await arrives(() => sockets.open.length === 1);
  expect(own.url).toBe(`${CONFIG.api_endpoint.replace('http', 'ws')}/api/health_center/users/1/line`);
  expect(sockets.open[0]!.query).toEqual({ since: 'a b' });

  const onClose = vi.fn();
  session.connectHealthCenterSocket('/users/2/line').on('close', onClose);
  await arrives(() => onClose.mock.calls.length === 1);
  own.close();

  const endpoint = CONFIG.api_endpoint;
  CONFIG.api_endpoint = 'localhost';
  expect(() => session.connectHealthCenterSocket('/line')).toThrow('api_endpoint must starts with http:// or https://');
  CONFIG.api_endpoint = endpoint;
});

test('events reach every handler of their name, also after one that fails, and the app answers', async () => {
  const { sockets, session } = await startLines();
  const connection = session.connectHealthCenterSocket('/line');
  const handler = vi.fn();
  connection.on('news', () => {
    throw new Error('broken');
  });
  connection.on('news', () => Promise.reject(new Error('broken, too')));
  for (const name of ['news', 'news', '_sys_err', '_hb']) connection.on(name, handler);
  connection.on('connect', () => connection.emit('hello', { from: 1 }));
  await arrives(() => sockets.open[0]?.received.length === 1);
  expect(sockets.open[0]!.received).toEqual([{ n: 'hello', d: { from: 1 } }]);

  const [socket] = sockets.open;
  socket!.send('_sys_err', 'overload');
  socket!.send('_hb');
  socket!.send('news', [1]);
  await arrives(() => handler.mock.calls.length > 0);
  expect(handler.mock.calls).toEqual([[{ name: 'news', data: [1] }]]);
  connection.close();
});

test('a frame that is no JSON closes that connection alone, is reported, and the line comes back', async () => {
  const { sockets, keepOpen, reported } = await startLines();
  keepOpen();
  keepOpen();
  await arrives(() => sockets.open.length === 2);
  const [broken, other] = sockets.open;
  broken!.sendText('<html>');
  await arrives(() => !sockets.open.includes(broken!));
  expect(reported).toHaveBeenCalledWith(expect.any(SyntaxError));
  expect(sockets.open).toEqual([other]);
  await pass(4);
  expect(sockets.open).toHaveLength(2);
});
