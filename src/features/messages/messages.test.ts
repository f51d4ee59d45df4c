/*
 * Tests the message channels against a simulated server: how their unread counts add up, how
 * toilets get channels, and which advices count as read. The tests share one helper that signs in
 * an account and brings its user space to the foreground, and they then write messages on the
 * server's side. What follows arrives over sockets and later requests, so the tests wait for a
 * visible result before they take the next step.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { ChannelsManager } from '../../ground/channels/ChannelsManager';
import type { AdviceChannelModel } from './AdviceChannelModel';
import { DefaultMessageChannel } from './DefaultMessageChannel';
import { MessageChannelBase } from './MessageChannelBase';

/** A signed-in account whose screens show. */
async function startAccount() {
  const world = await startWorld();
  const appSpace = await world.startApp();
  const { uid, profile } = world.server.addAccount({ uid: '1', mobile: '13900000001' });
  world.server.next('PUT', /conversations$/, { status: 400 }); // each would be a channel, too
  await appSpace.joinUserSpace(await world.signIn(appSpace, profile.mobile));
  const userSpace = appSpace.userSpace!;
  // The sockets that the tests wait for belong to an app in the foreground.
  userSpace.notifyDidForeground(null);
  // Registered before the test goes on, so the user space is also left when an expectation fails.
  onTestFinished(() => userSpace.exit());
  const { session, channels, messageCenter, messageManager } = userSpace;
  return { ...world, uid, userSpace, session, channels, messageCenter, messageManager };
}

test('the total follows every channel, also one that leaves, and counts for the account', async () => {
  const { messageCenter, session, server, uid } = await startAccount();
  class Conversation extends MessageChannelBase {
    override get coverData() {
      return { unreadNum: 3, timestamp: 0, text: null };
    }
  }
  // This channel reports a fixed 3 unread messages and needs no server. The second one with the id
  // 'c' must be refused, or it would take the place of the first.
  const conversation = messageCenter.registerChannel(new Conversation({ id: 'c', title: '李医生' }));
  expect(() => messageCenter.registerChannel(new Conversation({ id: 'c', title: '' }))).toThrow(
    'Channel with same id exists, id: c',
  );
  // The message is written once the service channel listens. Its 1 and the conversation's 3 make
  // the total of 4, and 1 is left after the conversation goes.
  await vi.waitFor(() => expect(server.sockets.at(/service$/)).toHaveLength(1));
  server.channels.writeMessage(uid, 'service', { title: '一' });
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(4));
  expect(session.notificationCounter.value).toBe(4);
  conversation.unregister!();
  expect(session.notificationCounter.value).toBe(1);
  expect(Object.keys(messageCenter.channels)).toEqual(['pura_vexa_strategy', 'service']);
});

test('each toilet gets one channel, whenever its list comes, and keeps its first title', async () => {
  const { messageCenter, messageManager, channels, server, uid, userSpace } = await startAccount();
  const toilets = [
    { id: 'a', name: '主卧' },
    { id: 'b', name: '客卫' },
  ];
  // The toilets are registered while there are no channel models yet, which is the early case that
  // the test's name speaks of.
  expect(channels.channelModels).toBeNull();
  messageManager.registerDevice(toilets);
  await vi.waitFor(() => expect(server.sockets.at(/device_message/)).toHaveLength(2));
  // Toilet 'a' comes again under a new name and 'c' is new, so the two sockets become three and
  // not four. The titles below show that 'a' is still called '主卧'.
  messageManager.registerDevice([
    { id: 'a', name: '新名字' },
    { id: 'c', name: '书房' },
  ]);
  await vi.waitFor(() => expect(server.sockets.at(/device_message/)).toHaveLength(3));

  // One message goes to a toilet of the first list and one to a toilet of the second, so both
  // registrations have to deliver to reach 2.
  for (const id of ['a', 'c']) server.channels.writeMessage(uid, `device_message_${id}`, { title: '滤芯该换了' });
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(2));
  const titles = Object.values(messageCenter.channels).map(({ title }) => title);
  expect(titles).toEqual(['璞曜环攻略', '澜栖服务', '主卧', '客卫', '书房']);

  await userSpace.exit();
  // A list that comes after the exit must not open a socket again.
  messageManager.registerDevice([{ id: 'd', name: '太晚' }]);
  await vi.waitFor(() => expect(server.sockets.open).toEqual([]));
});

test('the advices that a new phone finds count as read, later ones do not, and the phone remembers', async () => {
  const { userSpace, session, server, uid } = await startAccount();
  const advise = (id: string, content: object = {}) =>
    server.channels.writeAdvice(uid, 'tips', { id, title: id, ...content }, id);

  // Each call builds a new manager and channel over the same session, like a restart of the app on
  // the same phone. What the second one knows about read advices must therefore come from what the
  // first one stored.
  async function open() {
    const channels = new ChannelsManager({ session });
    onTestFinished(() => channels.stop());
    const { messageCenter } = userSpace;
    const channel = new DefaultMessageChannel({ id: 'tips', title: '建议', channels, messageCenter });
    channel.register();
    onTestFinished(() => channel.unregister!());
    channels.foreground();
    await channels.loadForReady();
    const close = () => (channels.stop(), channel.unregister!());
    return { channel, close, model: channels.getChannelModel<AdviceChannelModel>('tips')! };
  }

  // The server's time is in seconds and the model's in whole milliseconds: 1000.0005 becomes
  // 1000000, without the rest. Both advices exist before the first opening and so count as read.
  advise('one', { timestamp: 1_000.0005 });
  advise('two');
  const first = await open();
  await vi.waitFor(() => expect(first.model.messages.map(({ id }) => id)).toEqual(['two', 'one']));
  expect(first.model.messages[1]!.timestamp).toBe(1_000_000);
  expect(first.channel.coverData).toEqual({ unreadNum: 0, timestamp: first.model.messages[0]!.timestamp, text: null });

  advise('three');
  await vi.waitFor(() => expect(first.channel.coverData.unreadNum).toBe(1));
  first.close();

  // 'three' came after the first opening and was not marked, so it is still unread here, while the
  // two older ones stay read.
  const second = await open();
  await vi.waitFor(() => expect(second.model.messages).toHaveLength(3));
  expect(second.model.messages.map(({ read }) => read)).toEqual([false, true, true]);
  second.model.markAllRead();
  expect(second.model.unreadNum).toBe(0);

  // The next request for the channel gets an answer without content. The count of requests is
  // taken before 'four' is written, so that one more proves that this answer was used up before
  // 'five' causes another.
  server.next('GET', /channels\/tips$/, { status: 200 });
  const asked = server.requestsTo('GET', /channels\/tips$/).length;
  advise('four');
  await vi.waitFor(() => expect(server.requestsTo('GET', /channels\/tips$/)).toHaveLength(asked + 1));
  advise('five');
  await vi.waitFor(() => expect(second.model.messages).toHaveLength(5));
  // An empty answer in between would have made all of them new.
  expect(second.model.unreadNum).toBe(2);
});
