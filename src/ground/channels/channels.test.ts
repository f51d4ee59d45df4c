import { afterEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import type { ChannelModel, ChannelModelClass } from './ChannelModel';
import { ChannelsManager } from './ChannelsManager';
import { ChannelSubscriber } from './ChannelSubscriber';
import type { MessageServiceChannelModel } from './MessageServiceChannelModel';

const SERVICE = '/users/1/user_message_channels/service';
const API = '/api/health_center';

const managers: ChannelsManager[] = [];
afterEach(() => managers.splice(0).forEach((manager) => manager.stop()));

async function startAccount() {
  const world = await startWorld();
  const { server } = world;
  const appSpace = await world.startApp();
  const { uid, profile } = server.addAccount({ uid: '1', mobile: '13900000001' });
  const session = await world.signIn(appSpace, profile.mobile);

  function createManager() {
    const manager = new ChannelsManager({ session });
    manager.registerChannel({ name: 'quorvel', ...recordingModel() });
    managers.push(manager);
    return manager;
  }

  return {
    ...world,
    session,
    createManager,
    write: (title: string, channel = 'service') => server.channels.writeMessage(uid, channel, { title }),
    /** What the app does at its start, up to the moment when the lines are open. */
    async openChannels() {
      const manager = createManager();
      manager.start();
      manager.foreground();
      await vi.waitFor(() => expect(server.sockets.at(SERVICE)).toHaveLength(1));
      return { manager, service: manager.getChannelModel<MessageServiceChannelModel>('service')! };
    },
  };
}

describe('messages', () => {
  test('are counted as they come, while the account is away, and over a restart, until they are read', async () => {
    const { server, openChannels, write } = await startAccount();
    const first = await openChannels();
    expect(first.service.noMessage).toBe(true);
    write('一');
    write('二');
    await vi.waitFor(() => expect(first.service.unreadNum).toBe(2));

    first.manager.background();
    await vi.waitFor(() => expect(server.sockets.open).toEqual([]));
    write('三');
    first.manager.foreground();
    await vi.waitFor(() => expect(first.service.unreadNum).toBe(3));

    first.manager.stop();
    await vi.waitFor(() => expect(server.sockets.open).toEqual([]));
    write('四');
    const second = await openChannels();
    await vi.waitFor(() => expect(second.service.unreadNum).toBe(4));
    second.service.markAllRead();
    expect(second.service.noMessage).toBe(false);
  });

  test('that were read before the start stay read, and the channel keeps the time of its newest one', async () => {
    const { session, openChannels, server } = await startAccount();
    await session.kvStore.setItem('d_message_channel_service', { last_message: 1, unreadNum: 0 });
    const yesterday = Date.now() - 86_400_000;
    server.clock.set(yesterday);
    server.channels.writeMessage('1', 'service', { title: '昨天' });
    server.clock.reset();

    const { service } = await openChannels();
    await vi.waitFor(() => expect(service.noMessage).toBe(false));
    expect(service.unreadNum).toBe(0);
    expect(service.lastMessageTime).toBeCloseTo(yesterday / 1000, -1);
  });

  test('that come while others are being read from the server are counted, too', async () => {
    const { server, openChannels, write } = await startAccount();
    const { service } = await openChannels();
    await vi.waitFor(() => expect(server.requestsTo('GET', API + SERVICE)).toHaveLength(2));
    const held = server.next('GET', API + SERVICE, { hold: true });
    write('一');
    await vi.waitFor(() => expect(server.requestsTo('GET', API + SERVICE)).toHaveLength(3));
    write('二');
    held.release();
    await vi.waitFor(() => expect(service.unreadNum).toBe(2));
  });

  test('that cannot be read change nothing, and are counted with the next ones', async () => {
    const { server, openChannels, write } = await startAccount();
    const { service } = await openChannels();
    await vi.waitFor(() => expect(server.requestsTo('GET', API + SERVICE)).toHaveLength(2));
    const fault = server.next('GET', API + SERVICE, { status: 400 });
    write('一');
    await vi.waitFor(() => expect(server.requestsTo('GET', API + SERVICE)).toHaveLength(3));
    fault.release();
    expect(service).toMatchObject({ unreadNum: 0, noMessage: true });
    write('二');
    await vi.waitFor(() => expect(service.unreadNum).toBe(2));
  });

  test.each([
    ['in milliseconds', Date.now()],
    ['a text', '刚才'],
  ])('whose time is %s are counted once, and so are the next ones', async (_, created_time) => {
    const { server, openChannels, write } = await startAccount();
    const { service } = await openChannels();
    write('一');
    await vi.waitFor(() => expect(service.unreadNum).toBe(1));
    const { lastMessageTime } = service;
    const fault = server.next('GET', API + SERVICE, { fields: { created_time }, times: Infinity });
    write('二');
    await vi.waitFor(() => expect(service.unreadNum).toBe(2));
    expect(service.lastMessageTime).toBe(lastMessageTime);
    fault.release();
    write('三');
    await vi.waitFor(() => expect(service.unreadNum).toBe(3));
  });
});

/** A model that only remembers what it was told. */
function recordingModel(start: () => unknown = () => {}) {
  const calls: string[] = [];
  class Recording implements ChannelModel {
    constructor() {
      calls.push('create');
    }
    start = () => (calls.push('start'), start());
    stop = () => void calls.push('stop');
    foreground = () => void calls.push('foreground');
    background = () => void calls.push('background');
  }
  return { calls, channelModel: Recording as ChannelModelClass };
}

describe('the manager', () => {
  test('stops all models when one fails to start, gives none of them, and can load again', async () => {
    const { createManager } = await startAccount();
    const manager = createManager();
    const good = recordingModel();
    const failing = recordingModel(vi.fn().mockRejectedValueOnce(new Error('no storage')));
    manager.registerChannel({ name: 'good', ...good });
    manager.registerChannel({ name: 'failing', ...failing });
    await manager.loadForReady();
    expect(manager).toMatchObject({ status: 'init', loadError: { message: '加载失败' } });
    expect([good.calls, failing.calls]).toEqual([
      ['create', 'start', 'stop'],
      ['create', 'start', 'stop'],
    ]);
    expect(manager.getChannelModel('quorvel')).toBeNull();

    const late = recordingModel();
    manager.registerChannelModel({ name: 'late', ...late });
    await manager.loadForReady();
    expect(manager).toMatchObject({ status: 'running', loadError: null });
    expect(manager.getChannelModel('quorvel')).not.toBeNull();
    expect(late.calls).toEqual(['create', 'start']);
    expect(manager.getChannelModel('plant_game')).toBeNull();
    expect(() => manager.registerChannel({ name: 'quorvel', ...late })).toThrow('Channel for name quorvel already exists');
  });

  test('takes in a model at any time, but none after the end', async () => {
    const { createManager } = await startAccount();
    const manager = createManager();
    const [early, meanwhile, running, afterwards] = [1, 2, 3, 4].map(() => recordingModel());
    manager.registerChannelModel({ name: 'early', ...early! });
    const loaded = manager.loadForReady();
    manager.registerChannelModel({ name: 'meanwhile', ...meanwhile! });
    await loaded;
    manager.registerChannelModel({ name: 'running', ...running! });
    expect([early, meanwhile, running].map((model) => model!.calls)).toEqual([
      ['create', 'start'],
      ['create', 'start'],
      ['create', 'foreground', 'start'],
    ]);
    expect(['early', 'meanwhile', 'running'].map((name) => manager.getChannelModel(name))).not.toContain(null);

    manager.stop();
    manager.registerChannelModel({ name: 'afterwards', ...afterwards! });
    manager.foreground();
    expect(afterwards!.calls).toEqual([]);
    expect(running!.calls.at(-1)).toBe('stop');
  });

  test('that is stopped while it loads stops what it has started, and stays stopped', async () => {
    const { createManager } = await startAccount();
    const manager = createManager();
    const model = recordingModel(() => manager.stop());
    manager.registerChannel({ name: 'last', ...model });
    await manager.loadForReady();
    await manager.loadForReady();
    expect(manager.status).toBe('stopped');
    expect(model.calls).toEqual(['create', 'start', 'stop']);
  });
});

test('a channel of advices is read once for each time of change, and after a failure not before the next one', async () => {
  const { server, session } = await startAccount();
  const path = '/users/1/channels/quorvel';
  const onChange = vi.fn();
  const subscriber = new ChannelSubscriber({ session, name: 'quorvel', onChange });
  onTestFinished(() => subscriber.stop());
  const reads = () => server.requestsTo('GET', API + path).length;
  const report = (time: number) => server.sockets.send(path, 'channel_changed', { last_update_time: time });
  const readsBecome = (number: number) => vi.waitFor(() => expect(reads()).toBe(number));

  subscriber.start();
  subscriber.stop();
  subscriber.start(); // the first loop still waits, and goes on as the only one
  expect(reads()).toBe(0);
  await readsBecome(1);

  const held = server.next('GET', API + path, { hold: true });
  report(5);
  report(5);
  await readsBecome(2);
  report(6);
  report(6);
  held.release();
  await readsBecome(3);
  report(6);

  server.next('GET', API + path, { status: 400 });
  report(7);
  await readsBecome(4);
  report(7);
  server.channels.writeAdvice('1', 'quorvel', { type: 'risk' }, 'a');
  await readsBecome(5);
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledTimes(4));
  expect(onChange).toHaveBeenLastCalledWith({ advices: { a: expect.objectContaining({ content: { type: 'risk' } }) } });
  expect(reads()).toBe(5);
});

test('what could not be read without a line is read once the line is back', async () => {
  const { server, session } = await startAccount();
  const path = '/users/1/channels/quorvel';
  const onChange = vi.fn();
  const subscriber = new ChannelSubscriber({ session, name: 'quorvel', onChange });
  onTestFinished(() => subscriber.stop());
  subscriber.start();
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledTimes(1));

  const fault = server.next('GET', API + path, { cut: true, times: Infinity });
  server.channels.writeAdvice('1', 'quorvel', { type: 'risk' }, 'a');
  await vi.waitFor(() => expect(server.requestsTo('GET', API + path)).toHaveLength(5));
  fault.release();
  server.sockets.drop(); // the server says again when the last change was
  await vi.waitFor(() => expect(onChange).toHaveBeenLastCalledWith({ advices: { a: expect.anything() } }));
});

test('what a server does not announce when a line opens is read after a while, and after each gap', async () => {
  const { server, session, createManager, write } = await startAccount();
  server.isTerse = true;
  const path = '/users/1/channels/quorvel';
  const onChange = vi.fn();
  const subscriber = new ChannelSubscriber({ session, name: 'quorvel', onChange });
  const manager = createManager();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => {
    subscriber.stop();
    vi.useRealTimers();
  });
  const poll = <Value>(look: () => Value) => expect.poll(() => (vi.advanceTimersByTime(500), look()));
  subscriber.start();
  manager.start();
  manager.foreground();
  await poll(() => onChange.mock.calls).toEqual([[{}]]);
  const service = () => manager.getChannelModel<MessageServiceChannelModel>('service');
  await poll(() => service()?.unreadNum).toBe(0);

  server.cutLine();
  await poll(() => server.sockets.open).toEqual([]);
  server.channels.writeAdvice('1', 'quorvel', { type: 'risk' }, 'a');
  write('一');
  server.restoreLine();
  await poll(() => onChange.mock.lastCall).toEqual([{ advices: { a: expect.anything() } }]);
  await poll(() => service()?.unreadNum).toBe(1);

  const reads = () => server.requestsTo('GET', API + path).length;
  const before = reads();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(reads()).toBe(before);
  for (const changes of [1, 2]) {
    server.sockets.send(path, 'channel_changed'); // at a time that the server keeps to itself
    await poll(reads).toBe(before + changes);
  }
});
