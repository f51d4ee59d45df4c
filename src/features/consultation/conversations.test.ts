import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { sendPicture } from './chat/sendPicture';
import type { Conversation } from './Conversation';
import { wrap } from './MessageFileCache';

const MOBILE = '13900000001';
const DOCTOR = '90001';

/** A signed-in account, with the chat in which it asks the experts. */
async function startChat() {
  const world = await startWorld();
  const { server } = world;
  server.talks.areDoctorsSilent = true;
  const appSpace = await world.startApp();
  const { uid } = server.addAccount({ uid: '1', mobile: MOBILE });
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  const { conversationManager, messageCenter } = appSpace.userSpace!;
  onTestFinished(() => appSpace.userSpace?.exit());
  await vi.waitFor(() => expect(conversationManager.canConsult).toBe(true));
  const convid = conversationManager.consultId;
  return {
    ...world,
    uid,
    convid,
    userSpace: appSpace.userSpace!,
    manager: conversationManager,
    messageCenter,
    chat: conversationManager.find(convid)!,
    messagesPath: `/api/health_center/users/1/conversations/${convid}/messages`,
    say: (text: string) => server.talks.write(convid, DOCTOR, { text }),
    /** How often the server has heard, on the present line, that the chat was read. */
    readings: () => server.sockets.at(/message_data_events/)[0]?.received.filter(({ n }) => n === 'conv_read').length,
  };
}

/** As its screen does. */
async function openChat(chat: Conversation) {
  await chat.init();
  chat._clearUnread();
}

const textsOf = ({ messages }: Conversation) => messages.map(({ content }) => content.text);
const statesOf = ({ messages }: Conversation) => messages.map(({ status }) => status);

test('what was written while the line was down is in the chat once it is back, in its place', async () => {
  const { server, chat, manager, messageCenter, say } = await startChat();
  say('一');
  await vi.waitFor(() => expect(textsOf(chat)).toEqual(['一']));
  server.sockets.isRefusing = true;
  server.sockets.drop();
  say('二');
  say('三');
  server.sockets.isRefusing = false;
  // The first question after the gap fails, and what comes then must not hide it.
  const failure = server.next('GET', /messages$/, { status: 400, times: Infinity });
  await vi.waitFor(() => expect(server.sockets.at(/message_data_events/)).toHaveLength(1));
  await vi.waitFor(() => expect(server.requestsTo('GET', /messages$/)).not.toEqual([]));
  say('四');
  await vi.waitFor(() => expect(textsOf(chat)).toEqual(['四', '一']));
  failure.release();
  server.sockets.drop();
  await vi.waitFor(() => expect(textsOf(chat)).toEqual(['四', '三', '二', '一']));
  expect(manager.find(chat._convid)).toBe(chat);
  expect(Object.values(messageCenter.channels).filter(({ screen }) => screen === 'NewConversation')).toEqual([chat]);
  expect(chat.coverData.unreadNum).toBe(4);
});

/** An open chat, in which the doctor's answer came while the line was down. The first question for it has failed. */
async function missAnswer(...before: string[]) {
  const started = await startChat();
  const { server, chat, say, readings } = started;
  before.forEach(say);
  await openChat(chat);
  await vi.waitFor(() => expect(readings()).toBeGreaterThan(0));
  server.sockets.drop();
  say('回答');
  const failure = server.next('GET', /messages$/, { status: 503, times: Infinity });
  const catchUp = vi.spyOn(chat, 'catchUp');
  await vi.waitFor(() => expect(catchUp.mock.settledResults).toMatchObject([{ type: 'rejected' }]));
  failure.release();
  return started;
}

test.each([[['一']], [[]]])('an open chat that holds %j asks for a missed answer until it has it', async (before) => {
  const { chat, messageCenter, readings } = await missAnswer(...before);
  await vi.waitFor(() => expect(textsOf(chat)).toEqual(['回答', ...before]));
  chat._clearUnread();
  await vi.waitFor(() => expect(readings()).toBeGreaterThan(0));
  expect(messageCenter.unreadNum).toBe(0);
});

test('a missed answer stays unread for whoever leaves without it, and is there when the chat opens again', async () => {
  const { chat, messageCenter, say, readings } = await missAnswer('一');
  chat._clearUnread();
  expect(messageCenter.unreadNum).toBe(1);
  say('还有');
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(2));
  expect(readings()).toBe(0);
  await openChat(chat);
  expect(textsOf(chat)).toEqual(['还有', '回答', '一']);
  await vi.waitFor(() => expect(readings()).toBeGreaterThan(0));
});

test('a chat whose first page did not load is not read before it has', async () => {
  const { server, chat, messageCenter, say, readings } = await startChat();
  server.sockets.drop();
  say('一');
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(1));
  server.next('GET', /messages$/, { status: 400 });
  await openChat(chat);
  chat._clearUnread();
  expect(messageCenter.unreadNum).toBe(1);
  chat._clearUnread();
  await chat.displayPrevMessages();
  await vi.waitFor(() => expect(readings()).toBeGreaterThan(0));
});

test('what was read while the line was down stays read', async () => {
  const { server, chat, convid, messageCenter, say, readings } = await startChat();
  say('一');
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(1));
  server.sockets.isRefusing = true;
  server.sockets.drop();
  chat._clearUnread();
  await chat.send({ type: 'text', content: { text: '谢谢' } });
  chat._clearUnread();
  server.sockets.isRefusing = false;
  await vi.waitFor(() => expect(readings()).toBeGreaterThan(0));
  expect(messageCenter.unreadNum).toBe(0);
  say('二');
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(1));
  server.sockets.send(`/users/1/message_data_events`, 'convs_updated', [{ convid, unread_num: 3 }]);
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(3));
});

test('a page of older messages that holds no list can be asked for again', async () => {
  const { server, chat, say } = await startChat();
  say('一');
  await vi.waitFor(() => expect(textsOf(chat)).toEqual(['一']));
  server.next('GET', /messages$/, { status: 200 });
  await chat.displayPrevMessages();
  expect(chat.olderPage.progress).toBe('failed');
  await chat.displayPrevMessages();
  expect([chat.olderPage.progress, textsOf(chat)]).toEqual(['loaded', ['一']]);
});

test('a message of which only the answer was lost has arrived, and is not sent again', async () => {
  const { server, chat, messagesPath } = await startChat();
  server.sockets.isRefusing = true; // so that it does not come back by itself
  server.sockets.drop();
  const answer = server.next('POST', messagesPath, { hold: true });
  const sending = chat.send({ type: 'text', content: { text: '你好' } });
  await vi.waitFor(() => expect(server.requestsTo('POST', messagesPath)).toHaveLength(1));
  server.cutLine();
  answer.release();
  await sending;
  await chat.resend(chat.messages[0]!); // nobody can look yet
  expect(statesOf(chat)).toEqual(['sendFailed']);
  server.restoreLine();
  await chat.resend(chat.messages[0]!);
  expect(statesOf(chat)).toEqual(['sent']);
  expect(server.requestsTo('POST', messagesPath)).toHaveLength(1);
});

test('a message that comes back has arrived, though each answer to its sending got lost', async () => {
  const { server, chat, messagesPath } = await startChat();
  server.next('POST', messagesPath, { lost: true, times: Infinity });
  await chat.send({ type: 'text', content: { text: '你好' } });
  expect(statesOf(chat)).toEqual(['sent']);
});

test('a refused message is sent again under another id, once for two taps', async () => {
  const { server, chat, messagesPath } = await startChat();
  server.next('POST', messagesPath, { status: 400 });
  await chat.send({ type: 'text', content: { text: '你好' } });
  const [failed] = chat.messages;
  expect(failed!.status).toBe('sendFailed');
  await Promise.all([chat.resend(failed!), chat.resend(failed!)]);
  expect(statesOf(chat)).toEqual(['sent', 'deleted']);
  const ids = server.requestsTo('POST', messagesPath).map(({ body }) => body.id);
  expect(new Set(ids).size).toBe(2);
});

test('a picture that the storage refuses is not posted, and goes with the next try; nothing of it outlives the account', async () => {
  const { server, chat, messagesPath, phone, userSpace } = await startChat();
  await phone.files.write('/picked/cat.jpg', 'cat', 'utf-8');
  server.next('PUT', /storage/, { status: 403 });
  await chat.send({ type: 'image', content: { file_name: 'cat.jpg', uri: wrap('file:///picked/cat.jpg') } });
  expect(statesOf(chat)).toEqual(['sendFailed']);
  expect(server.requestsTo('POST', messagesPath)).toEqual([]);

  await phone.files.delete('/picked/cat.jpg');
  await chat.resend(chat.messages[0]!);
  const [content] = server.requestsTo('POST', messagesPath).map(({ body }) => body.content as { file_id: string });
  expect(content).toEqual({ file_name: 'cat.jpg', file_id: expect.any(String) });
  expect(server.storage.find(content!.file_id)!.bytes!.toString()).toBe('cat');

  expect(await phone.files.list('/cache')).not.toEqual([]);
  const slow = server.next('PUT', /storage/, { hold: true });
  const sending = chat.send(chat.messages[0]!);
  await vi.waitFor(() => expect(server.requestsTo('PUT', /storage/)).toHaveLength(3));
  await userSpace.exit();
  slow.release();
  await sending;
  expect(server.requestsTo('POST', messagesPath)).toHaveLength(1);
  expect(await phone.files.list('/cache')).toEqual([]);
});

test('a picture goes also without its size, and one that cannot be read does not vanish without a word', async () => {
  const { server, chat, messagesPath, phone, shown } = await startChat();
  vi.spyOn(phone.pictures, 'sizeOf').mockRejectedValue(new Error('An unknown format'));
  vi.spyOn(phone.picturePicker, 'choosePhotos').mockResolvedValue([{ path: '/picked/cat.heic', mime: '', name: 'cat.heic' }]);
  await sendPicture(chat, 'choosePhotos');
  expect(shown.toasts).toEqual(['发送失败，请重试']);
  await phone.files.write('/picked/cat.heic', 'cat', 'utf-8');
  await sendPicture(chat, 'choosePhotos');
  await vi.waitFor(() => expect(statesOf(chat)).toEqual(['sent']));
  const [content] = server.requestsTo('POST', messagesPath).map(({ body }) => body.content);
  expect(content).toEqual({ file_name: 'cat.heic', file_id: expect.any(String) });
});

test('two who want the same file get one download, and an error page is no file', async () => {
  const { server, chat, convid } = await startChat();
  const message = {
    type: 'file',
    id: '1',
    content: { file_id: server.talks.sendPdf(convid, DOCTOR).content.file_id as string },
  };
  for (const fault of [{ status: 403 }, { webPage: true }]) {
    server.next('GET', /storage/, fault);
    expect(await chat._fileCache.getCachedFileOf(message)).toBeUndefined();
  }
  const [one, other] = await Promise.all([chat, chat].map(({ _fileCache }) => _fileCache.getCachedFileOf(message)));
  expect(one).toMatch(/\.pdf$/);
  expect(other).toBe(one);
  expect(server.requestsTo('GET', /storage/)).toHaveLength(3);
});

test('no message of somebody else names an address or a file of the phone, and nothing but such a file is wrapped', async () => {
  const { server, chat, convid, phone } = await startChat();
  await phone.files.write('/private/cat.jpg', 'cat', 'utf-8');
  const [own, web] = [wrap('file:///private/cat.jpg'), wrap(`${server.url}/closed.html`)];
  const download = vi.spyOn(phone.files, 'download');
  expect(await chat._fileCache.getCachedFileOf({ content: { uri: own } })).toBeDefined();
  for (const key of [own, web, 'WrappedUri:1::file:///private/cat.jpg']) {
    server.talks.write(convid, DOCTOR, { file_id: key, uri: key }, 'image');
  }
  await vi.waitFor(() => expect(chat.messages).toHaveLength(3));
  for (const message of [...chat.messages, { content: { uri: web } }]) {
    expect(await chat._fileCache.getCachedFileOf(message)).toBeUndefined();
  }
  expect(download).not.toHaveBeenCalled();
});

test('a damaged entry or message costs only itself', async () => {
  const { server, uid, chat, convid, manager } = await startChat();
  const send = (name: string, data: unknown) => server.sockets.send(`/users/${uid}/message_data_events`, name, data);
  send('convs_updated', [null, { convid: {} }, { convid, conv_names: 'x', member_names: { constructor: 1, [DOCTOR]: '沈' } }]);
  send('convs_init', 'x');
  send('messages_updated', [{}, { convid: '?' }, { convid, unread_messages: [3, { id: '1', type: 'text' }, { id: '1' }] }]);
  send('conv_quit', {});
  await vi.waitFor(() => expect(chat.messages).toHaveLength(1));
  expect([chat.title, chat.memberNames[DOCTOR], chat.memberNames.constructor]).toEqual(['咨询专家', '沈', undefined]);
  expect(manager._conversations).toEqual([chat]);
});

test.each(['conv_quit', 'convs_init'])('a chat that was left, as %s says, is unread no more', async (name) => {
  const { server, uid, convid, manager, messageCenter, say } = await startChat();
  say('一');
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(1));
  server.sockets.send(`/users/${uid}/message_data_events`, name, name === 'conv_quit' ? convid : []);
  await vi.waitFor(() => expect(manager._conversations).toEqual([]));
  expect(messageCenter.unreadNum).toBe(0);
});

test('a chat, its members and its files can have numbers for ids', async () => {
  const { server, uid, manager, phone } = await startChat();
  server.isTerse = true;
  server.talks.open({ convid: '77', type: 'family_conversation', name: '家庭亲友', members: [uid, DOCTOR] });
  await vi.waitFor(() => expect(manager.find('77')).toBeDefined());
  const chat = manager.find('77')!;
  server.talks.write('77', DOCTOR, { file_id: '5' }, 'image');
  await vi.waitFor(() => expect(chat.messages).toMatchObject([{ from: DOCTOR, content: { file_id: '5' } }]));

  server.next('GET', /signed_url$/, { fields: { file_id: 6 } });
  await phone.files.write('/picked/cat.jpg', 'cat', 'utf-8');
  vi.spyOn(phone.picturePicker, 'choosePhotos').mockResolvedValue([{ path: '/picked/cat.jpg', mime: '', name: 'cat.jpg' }]);
  await sendPicture(chat, 'choosePhotos');
  await vi.waitFor(() => expect(statesOf(chat)[0]).toBe('sent'));
  expect(chat.messages[0]!.content.file_id).toBe('6');
});
