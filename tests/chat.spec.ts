/*
 * Checks the chats with experts and family from both ends: what a person sees in the page, and
 * what the simulated server received. patientOf sets up a person with a conversation on the
 * server, openChat signs that person in and goes to the chat by link, and the tests then write
 * from either side with send and say. A special answer ordered with server.next has to be in place
 * before the step that causes the request. Several tests hold an answer back or shut the sockets,
 * so that the state in between lasts long enough to be looked at.
 */
import type { Locator, Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import { App } from './App';
import { expect, test } from './fixtures';

const DOCTOR = '90001';
const CHAT = '咨询专家';

/** Somebody who has asked the experts before, with what they have said. */
function patientOf(server: Simulator, ...texts: string[]) {
  // The tests compare exact lists and counts of messages, so a doctor who answered unasked would
  // upset them.
  server.talks.areDoctorsSilent = true;
  const person = server.addPerson();
  const { convid } = server.talks.openConsultation(person.uid);
  const say = (text: string) => server.talks.write(convid, DOCTOR, { text });
  // forEach also hands over the index and the array; say takes the text alone, so they do no harm.
  texts.forEach(say);
  const messages = `/api/health_center/users/${person.uid}/conversations/${convid}/messages`;
  return { person, convid, say, messages };
}

const field = (page: Page) => page.getByPlaceholder('请输入您想说的话');
const more = (page: Page) => page.getByRole('button', { name: '更多', exact: true });
const failure = (page: Page) => page.getByRole('button', { name: '发送失败，点击重新发送' });
/**
 * The name may go on after this word while something is unread; with nothing unread it is 消息
 * alone.
 */
const inbox = (page: Page) => page.getByRole('button', { name: /^消息/ });

async function send(page: Page, text: string) {
  await field(page).fill(text);
  // The name has to be exact, because the mark of a failed message is also a button whose name
  // begins with 发送.
  await page.getByRole('button', { name: '发送', exact: true }).click();
}

/**
 * Without convId the link leads to the chat with the experts. The wait for the field lets callers
 * type at once.
 */
async function openChat(app: App, person: Account, convId?: string) {
  await app.openSignedIn(person);
  await app.openLink('NewConversation', { convId });
  await expect(field(app.page)).toBeVisible();
}

/**
 * boundingBox gives null for a part that is not rendered, and the test then fails here instead of
 * comparing nonsense.
 */
const topOf = async (part: Locator) => (await part.boundingBox())!.y;

test('a question is there at once and once only, and the answer comes up below it', async ({ app, page, server }) => {
  const { person, messages, say } = patientOf(server, '先喝水');
  const heard = await app.listen();
  await openChat(app, person);
  // The answer to the question waits until slow.release(), so what the page shows before that
  // cannot come from the response.
  const slow = server.next('POST', messages, { hold: true });
  await send(page, '你好');
  await page.getByRole('button', { name: '发送', exact: true }).click(); // a second tap has nothing to send
  await expect(page.getByText('你好')).toBeInViewport();
  await expect.poll(() => server.requestsTo('POST', messages).length).toBe(1);
  slow.release();
  say('您好，请问哪里不舒服？');
  await expect(page.getByText('您好，请问哪里不舒服？')).toBeInViewport();
  await expect(page.getByText('你好')).toHaveCount(1);
  expect(await topOf(page.getByText('你好'))).toBeLessThan(await topOf(page.getByText('您好，请问哪里不舒服？')));
  // Neither the message from before the chat was opened nor the person's own question belongs in
  // this list.
  await expect.poll(() => heard).toEqual(['您好，请问哪里不舒服？']);

  const posts = server.requestsTo('POST', messages);
  // The outer list has one entry, so a second request would fail here, as would a field more or
  // less in the body. The keys are sorted because their order does not matter.
  expect(posts.map(({ body }) => Object.keys(body).sort())).toEqual([['content', 'convid', 'create_time', 'from', 'id', 'type']]);
  expect(posts[0]!.body).toMatchObject({ type: 'text', content: { text: '你好' }, from: person.uid });
});

test('answers are counted until the chat opens, and while it is closed again', async ({ app, page, server }) => {
  const { person, say } = patientOf(server);
  await app.openSignedIn(person);
  // Both messages have to come over an open socket, so the test waits for it before anything is
  // said. The list `received` of this socket is read afresh at each call of readings.
  await expect.poll(() => server.sockets.at(/message_data_events/).length).toBe(1);
  const [line] = server.sockets.at(/message_data_events/);
  const readings = () => line!.received.filter(({ n }) => n === 'conv_read').length;
  say('先喝水');
  say('再休息');
  await expect(inbox(page)).toHaveText('2');
  await inbox(page).click();
  const row = page.getByRole('button', { name: CHAT });
  await expect(row).toContainText('2');
  await row.click();
  await expect(page.getByText('再休息')).toBeVisible();
  expect(await topOf(page.getByText('先喝水'))).toBeLessThan(await topOf(page.getByText('再休息')));
  // Two messages were unread, yet opening the chat reports them as read with a single conv_read.
  await expect.poll(readings).toBe(1);
  say('记得复测');
  await expect(page.getByText('记得复测')).toBeInViewport();
  await app.goBack();
  // 记得复测 came while the chat was open. It needs a report of its own, or it would count as unread
  // in the list.
  await expect.poll(readings).toBeGreaterThan(1);
  // Nothing but white space may stand between the title and 今天, so a number of unread messages
  // there would fail.
  await expect(row).toHaveAccessibleName(/^咨询专家\s*今天/);
  await app.goBack();
  await expect(inbox(page)).toHaveAccessibleName('消息');
  // The count starts again at 1. A 4 here would mean that the three messages read before were
  // still counted.
  say('好些了吗');
  await expect(inbox(page)).toHaveText('1');
});

test('what was refused has a mark, and a tap on it sends it anew', async ({ app, page, server }) => {
  const { person, messages } = patientOf(server);
  await openChat(app, person);
  server.next('POST', messages, { status: 400 });
  await send(page, '你好');
  // The second tap of the pair must not send the message once more, which the count of ids below
  // checks.
  await failure(page).dblclick();
  await expect(failure(page)).toBeHidden();
  await app.spinnersRest();
  await expect(page.getByText('你好')).toHaveCount(1);
  const ids = server.requestsTo('POST', messages).map(({ body }) => body.id);
  // Two requests with two different ids: the refused one, and one new try that does not use the
  // old id again.
  expect(new Set(ids).size).toBe(2);
  expect(ids).toHaveLength(2);
});

/**
 * Draws a JPEG of 600 by 300 in the page, picks it as a person would, and returns its bytes, so
 * that a test can compare them with what the storage got.
 */
async function choosePicture(page: Page) {
  const data = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 300 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = 'teal';
    context.fillRect(0, 0, 600, 300);
    // A data URL has its header before the comma; only the base64 part after it can be decoded
    // below.
    return canvas.toDataURL('image/jpeg').split(',')[1]!;
  });
  await page.evaluate(() => window.virtualPhone.change({ permissions: { photos: 'granted' } }));
  // The wait begins before the taps that open the chooser and is awaited only after them. Awaited
  // here, it would never end, since nothing would have opened the chooser yet.
  const chooser = page.waitForEvent('filechooser');
  await more(page).click();
  await page.getByText('图片', { exact: true }).click();
  const buffer = Buffer.from(data, 'base64');
  await (await chooser).setFiles({ name: 'cat.jpg', mimeType: 'image/jpeg', buffer });
  return buffer;
}

test('a picture arrives as it is, opens in full size, and is there on another phone', async ({ app, page, server, browser }) => {
  const { person, messages } = patientOf(server);
  await openChat(app, person);
  const bytes = await choosePicture(page);
  const picture = page.getByLabel('图片', { exact: true }).and(page.getByRole('button'));
  await expect.poll(() => server.requestsTo('POST', messages).length).toBe(1);
  const { width, height } = (await picture.boundingBox())!;
  // The picture of 600 by 300 is shown at a quarter of its size, which keeps the ratio of two to
  // one.
  expect([width, height]).toEqual([150, 75]);

  const [signed] = server.requestsTo('GET', /messages\/signed_url$/);
  expect(signed!.query).toMatchObject({ token_type: 'write', extension: 'jpg' });
  const [content] = server.requestsTo('POST', messages).map(({ body }) => body.content as { file_id: string });
  expect(content).toEqual({ width: 600, height: 300, file_name: 'cat.jpg', file_id: expect.any(String) });
  // Byte for byte the same: the app may neither scale nor compress the picture anew on its way to
  // the storage.
  expect(server.storage.find(content!.file_id)!.bytes!.equals(bytes)).toBe(true);

  await picture.click();
  const full = page.getByRole('img', { name: '图片', exact: true }).last();
  await expect(full).toHaveJSProperty('complete', true);
  await expect.poll(async () => (await full.boundingBox())!.width).toBe(375);
  await page.waitForTimeout(300);
  await page.touchscreen.tap(180, 400);
  await expect(full).not.toBeAttached();

  // A new context shares no storage with the first one, so the picture on this phone has to come
  // from the server.
  const other = new App(await (await browser.newContext()).newPage(), server);
  await openChat(other, person);
  await expect(other.page.getByRole('button', { name: '图片', exact: true }).locator('img')).toHaveAttribute('src', /^blob:/);
  await other.page.context().close();
});

test('a picture that the storage refuses is not taken for sent', async ({ app, page, server }) => {
  const { person, messages } = patientOf(server);
  await openChat(app, person);
  server.next('PUT', /storage/, { status: 403 });
  await choosePicture(page);
  await expect(failure(page)).toBeVisible();
  // The message would point to a file that does not exist, so it must not go out before the upload
  // has worked. The tap below repeats the upload and then sends it.
  expect(server.requestsTo('POST', messages)).toEqual([]);
  await failure(page).click();
  await expect.poll(() => server.requestsTo('POST', messages).length).toBe(1);
  await expect(failure(page)).toBeHidden();
});

test('a picture that did not load is in the talk after a while, or once somebody has looked at it', async ({
  app,
  page,
  server,
}) => {
  const { person, convid } = patientOf(server);
  await page.clock.install();
  server.talks.sendPicture(convid, DOCTOR);
  server.talks.sendPicture(convid, DOCTOR);
  // Infinity covers the app's own repeated tries as well; only refusal.release() ends the
  // refusals.
  const refusal = server.next('GET', /signed_url/, { status: 400, times: Infinity });
  const refused = new Set<string>();
  // A set counts a repeated request to one address once, so a size of 2 means that two different
  // addresses were refused.
  page.on('response', (response) => response.status() === 400 && refused.add(response.url()));
  await openChat(app, person);
  const picture = page.getByRole('button', { name: '图片', exact: true });
  await expect.poll(() => refused.size).toBe(2);
  await page.clock.pauseAt(server.clock.now() + 4000); // before the app asks again by itself
  refusal.release();
  // The clock stands still here, so it is the tap that loads the first picture, and not the
  // passing of time.
  await picture.first().click();
  await expect(picture.first().locator('img')).toHaveAttribute('src', /^blob:/);
  // The last picture gets no tap. Each round lets ten seconds pass for the app and then half a
  // second of real time for the picture to arrive, until it is there.
  await expect(async () => {
    await app.letPass(10_000);
    await expect(picture.last().locator('img')).toHaveAttribute('src', /^blob:/, { timeout: 500 });
  }).toPass();
});

test('a long talk opens at its end, and what is read does not move when older messages join it', async ({
  app,
  page,
  server,
}) => {
  // With 35 sentences and a limit of 30, the first request brings 6 to 35 and the second 1 to 5.
  // So 第8句 is there from the start, and 第5句 shows that the older ones have joined. Neither text is
  // part of another one, such as 第35句.
  const texts = Array.from({ length: 35 }, (_, index) => `第${index + 1}句`);
  const { person, messages, say } = patientOf(server, ...texts);
  await openChat(app, person);
  await expect(page.getByText('第35句')).toBeInViewport({ ratio: 1 });
  expect(server.requestsTo('GET', messages)[0]!.query).toMatchObject({ limit: '30', sort: '-1' });

  // Holding the second page back gives time to measure where 第8句 stands before anything is added
  // above it.
  const slow = server.next('GET', messages, { hold: true });
  await page.mouse.move(180, 400);
  // Scrolls up in small steps until the app has asked for older messages, however far from the top
  // it does so.
  while (!server.requestsTo('GET', messages)[1]) {
    await page.mouse.wheel(0, -300);
    await page.waitForTimeout(50);
  }
  // The scrolling has to come to rest first, or its last movement would be taken for a jump of the
  // text.
  await page.waitForTimeout(500);
  const read = page.getByText('第8句');
  const before = await topOf(read);
  slow.release();
  await expect(page.getByText('第5句')).toBeAttached();
  await page.waitForTimeout(300);
  expect(Math.abs((await topOf(read)) - before)).toBeLessThan(2);
  // A new message at the end must not pull down somebody who is reading further up either.
  say('新的一句');
  await page.waitForTimeout(500);
  expect(Math.abs((await topOf(read)) - before)).toBeLessThan(2);
});

test('what was written while the line was down is in the open chat once it is back', async ({ app, page, server }) => {
  const { person, say } = patientOf(server, '先喝水');
  await openChat(app, person);
  await expect(page.getByText('先喝水')).toBeVisible();
  await field(page).fill('我想问');
  // Refusing comes before dropping; otherwise the app could be connected again before 再休息 is
  // written, and the test would prove nothing.
  server.sockets.isRefusing = true;
  server.sockets.drop();
  say('再休息');
  server.sockets.isRefusing = false;
  await expect(page.getByText('再休息')).toBeInViewport();
  await expect(field(page)).toHaveValue('我想问');
  await app.goBack();
  await inbox(page).click();
  await expect(page.getByRole('button', { name: CHAT })).toHaveCount(1);
});

test('the newest messages are there on a phone whose clock is behind', async ({ app, page, server }) => {
  const { person } = patientOf(server, '五分钟前');
  // Ten minutes behind: to this phone a message written just now lies in the future, and must be
  // shown all the same. The clock is set before the app opens, so the first request already works
  // with the wrong time.
  await page.clock.setSystemTime(Date.now() - 600_000);
  await openChat(app, person);
  await expect(page.getByText('五分钟前')).toBeVisible();
});

test('a push leads from one chat to another, with what belongs there', async ({ app, page, server }) => {
  const { person, messages } = patientOf(server, '先喝水');
  const { convid } = server.families.add(person, server.addPerson({ name: '周爸爸' }));
  await openChat(app, person);
  await expect(page.getByText('先喝水')).toBeVisible();
  await field(page).fill('我想问');
  await app.openLink('NewConversation', { convId: convid });
  await expect(page.getByRole('heading', { name: '家庭亲友' })).toBeVisible();
  await expect(page.getByText('先喝水')).toBeHidden();
  await send(page, '爸，吃饭了吗');
  await expect.poll(() => server.talks.messagesOf(convid).length).toBe(1);
  // The words to the father went to the family's conversation alone; the one with the experts got
  // nothing.
  expect(server.requestsTo('POST', messages)).toEqual([]);
  await app.openLink('NewConversation');
  await expect(page.getByRole('heading', { name: CHAT })).toBeVisible();
  // The unsent text stayed with the chat in which it was typed, although another chat was used in
  // between.
  await expect(field(page)).toHaveValue('我想问');
});

test('notifications of chats are silent only while somebody looks at one', async ({ app, page, server }) => {
  const { person } = patientOf(server);
  await openChat(app, person);
  // Gives what the last report to the server said, or undefined while there is none, so that the
  // polls below wait for the first report.
  const silent = () => {
    const reports = server.requestsTo('PUT', new RegExp(`/push_users/${person.uid}$`));
    return (reports.at(-1)?.body.settings as { applet_ask_dct_ing?: { silent: boolean } } | undefined)?.applet_ask_dct_ing
      ?.silent;
  };
  await expect.poll(silent).toBe(true);
  await page.evaluate(() => window.virtualPhone.setAppState('background'));
  await expect.poll(silent).toBe(false);
  await page.evaluate(() => window.virtualPhone.setAppState('active'));
  await expect.poll(silent).toBe(true);
  await app.goBack();
  await expect.poll(silent).toBe(false);
});

test('a chat that a link opens too early comes with the list of conversations, or can be asked for', async ({
  app,
  page,
  server,
}) => {
  const { person } = patientOf(server, '先喝水');
  await app.openSignedIn(person);
  server.sockets.isRefusing = true;
  // Leaves the app for a plain page of the same server, so that the clock is installed and the
  // sockets are shut before the app starts again from the link.
  await page.goto(`${server.url}/closed.html`);
  await page.clock.install();
  await app.openLink('NewConversation');
  await expect(page.getByRole('progressbar', { name: '加载中' }).last()).toBeVisible();
  await page.clock.runFor(11_000);
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByRole('progressbar', { name: '加载中' }).last()).toBeVisible();
  server.sockets.isRefusing = false;
  await page.clock.runFor(4000);
  await expect(page.getByText('先喝水')).toBeVisible();
});

test('damaged messages cost only themselves, and a link without a doctor opens an empty page', async ({ app, page, server }) => {
  const { person, convid, say } = patientOf(server);
  // Four kinds of damage: no content, an unknown type, an image with a word for its width and an
  // object for its file, and an object where the text should be. The chat still has to open and
  // show the sound message that follows.
  server.talks.write(convid, DOCTOR, undefined as never);
  server.talks.write(convid, DOCTOR, { what: 5 }, 'hologram');
  server.talks.write(convid, DOCTOR, { width: 'x', height: 300, file_id: {} }, 'image');
  server.talks.write(convid, DOCTOR, { text: { first: '一' } });
  await openChat(app, person);
  say('先喝水');
  await expect(page.getByText('先喝水')).toBeInViewport();
  // A number stands where the link should carry a doctor.
  await app.openLink('DoctorDetail', { detail: 5 });
  await expect(page.getByRole('heading', { name: CHAT })).toBeHidden();
  await expect(page.getByText('专业擅长')).toBeHidden();
  await app.goBack();
  await expect(page.getByText('先喝水')).toBeVisible();
});
