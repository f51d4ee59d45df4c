/*
 * Drives a clinic's chat against a pretend server and phone, from the managers down to rows in the
 * database. `startClinic` signs in, adds the clinic and waits until its history is loaded and its
 * line for notifications stands. Tests then write on the server's side, and the news travels over
 * that line to a request for messages, so results are awaited with `vi.waitFor`. `restart` builds
 * new managers for the same account on the same phone, which shows what was kept there.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { clock } from '../../ground/clock';
import { Session } from '../../ground/session';
import { ShareManagerJS } from '../documents/ShareManagerJS';
import { MessageCenter } from '../messages/MessageCenter';
import { SequenceStorage } from './clinics/SequenceStorage';
import { HealthServicesManager } from './HealthServicesManager';

const UID = '10001';
/** Of the demo account, whose uid this is. */
const MOBILE = '13800138000';
const MESSAGES = /ask_doctor\/channels\/messages$/;
const NOTIFICATIONS = /ask_doctor/;
/**
 * The table inside has the name of the file without `.db`.
 */
const FILE = 'N_84847f2ea7829b73014b65a787f2e4e0_S_storage.db';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** An account that a clinic serves, with what its doctors have written by then. */
async function startClinic({ times = [] as number[], consultation = false } = {}) {
  const world = await startWorld();
  const { server } = world;
  // Written before the app starts, these are history and no news. A time of 1000 gives the message
  // `m1000`.
  times.forEach((server_timestamp) => server.clinics.write(UID, { id: `m${server_timestamp}`, server_timestamp }));
  if (consultation) server.clinics.consultationsOf(UID).set(UID, null);
  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  const { healthServicesManager: services, messageCenter, healthDataManager, ...userSpace } = appSpace.userSpace!;

  // `outcome` is the state that the history has to reach. Adding the clinic creates its messenger,
  // which begins to load by itself.
  async function openChat(manager: HealthServicesManager, outcome = 'loaded') {
    await manager.add({ id: 'jovu_demo', name: '示范诊所' });
    const messenger = manager.clinics.get('jovu_demo')!.messenger!;
    await vi.waitFor(() => expect(messenger.history.state).toBe(outcome));
    return messenger;
  }
  const messenger = await openChat(services);
  // A loaded history does not yet mean that the socket is there, and the tests count on news being
  // announced over it.
  await vi.waitFor(() => expect(server.sockets.at(NOTIFICATIONS)).toHaveLength(1));

  return {
    ...world,
    ...userSpace,
    exit: () => appSpace.userSpace!.exit(),
    messageCenter,
    messenger,
    clinic: services.clinics.get('jovu_demo')!,
    pages: () => server.requestsTo('GET', MESSAGES).map(({ query }) => query),
    /** The same account after the app was closed and opened. */
    async restart(outcome?: string) {
      // A new session and message center remember nothing, so what they show comes from the phone
      // or the server. The first manager is not stopped and keeps its own line.
      const session = await Session.local(UID, { appContext: appSpace.appContext });
      const messageCenter = new MessageCenter({ session });
      const manager = new HealthServicesManager(session, messageCenter, healthDataManager);
      onTestFinished(() => manager.stop());
      return { messenger: await openChat(manager, outcome), messageCenter };
    },
  };
}

test('the first talk comes from the server, and afterwards from the phone', async () => {
  const times = Array.from({ length: 35 }, (_, index) => 1000 + index);
  const { server, phone, messenger, pages, restart } = await startClinic({ times });
  const { messages } = messenger;
  expect(pages()).toMatchObject([{ limit: '30', sort: '-1', owner: UID }]);
  // The server gives the newest 30 of 35: `m1034` gets number -1, and so on down to `m1005` with
  // -30.
  expect(messages._messages.map(({ id, seq }) => [id, seq])).toEqual(
    times
      .slice(-30)
      .reverse()
      .map((time, index) => [`m${time}`, -1 - index]),
  );
  // News is numbered upwards from the newest, -1 + 1 = 0, and what is stored keeps its numbers.
  server.clinics.write(UID, { server_timestamp: 1040 });
  await vi.waitFor(() => expect(messages._messages[0]!.seq).toBe(0));

  const asked = pages().length;
  const again = await restart();
  expect(again.messenger.messages._messages).toEqual(messages._messages.slice(0, 30));
  expect(pages()).toHaveLength(asked);
  await again.messenger.displayPrevMessages(); // the last one on the phone
  // Nothing is left on the phone, so the server is asked for the other five, `m1004` to `m1000`,
  // which get -31 to -35.
  await again.messenger.displayPrevMessages();
  // Written as `0 - index` because `-index` would begin with -0, which `toEqual` tells apart from
  // 0.
  expect(again.messenger.messages._messages.map(({ seq }) => seq)).toEqual(Array.from({ length: 36 }, (_, index) => 0 - index));
  const rows = await (await phone.databases.open(FILE)).run(`SELECT seq FROM ${FILE.replace('.db', '')}`);
  expect(rows).toHaveLength(36);
});

test('news is asked for once, and counted until somebody reads it', async () => {
  const { server, messenger, messageCenter, pages, restart } = await startClinic({ times: [900, 1000] });
  server.clinics.write(UID, { id: 'news', server_timestamp: 1010 });
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(1));
  // The newest message is of 1000, and the request reaches back five seconds before it: 1000 - 5 =
  // 995.
  expect(pages().slice(1)).toMatchObject([{ after: '995', sort: '1' }]);
  // The chat has everything up to 1010, so this asks for nothing. The one request below belongs to
  // `more`: 1010 - 5 = 1005.
  server.clinics.announce(UID, 1010);
  server.clinics.write(UID, { id: 'more', server_timestamp: 1020 });
  await vi.waitFor(() => expect(messageCenter.unreadNum).toBe(2));
  expect(pages().slice(2)).toMatchObject([{ after: '1005' }]);

  const again = await restart();
  expect(again.messageCenter.unreadNum).toBe(2);
  messenger.messages.toggleStatus();
  server.clinics.write(UID, { server_timestamp: 1030 });
  // These are 900, 1000, 1010, 1020 and 1030: what the overlapping requests brought twice is there
  // once.
  await vi.waitFor(() => expect(messenger.messages._messages).toHaveLength(5));
  expect(messageCenter.unreadNum).toBe(0);
});

test('names of doctors that did not load come with the next line', async () => {
  const { server, restart } = await startClinic();
  const readings = () => server.requestsTo('GET', /doctor_names/).length;
  await vi.waitFor(() => expect(readings()).toBe(1));
  server.next('GET', /doctor_names/, { status: 400 });
  const { messenger } = await restart();
  await vi.waitFor(() => expect(readings()).toBe(2));
  // Both chats lose their line, and each asks for the names again when its new one connects.
  server.sockets.drop();
  await vi.waitFor(() => expect(messenger.memberNames).toEqual({ '90001': '沈医生', assistant: '健康助手' }));
});

test('what is announced while the news is on its way has its turn afterwards', async () => {
  const { server, messenger, pages } = await startClinic({ times: [1000] });
  const slow = server.next('GET', MESSAGES, { hold: true });
  server.clinics.write(UID, { id: 'one', server_timestamp: 1010 });
  await vi.waitFor(() => expect(pages()).toHaveLength(2));
  // This announcement finds `takeNews` waiting for the held answer and is merely noted; the loop
  // looks at it before it ends.
  server.clinics.write(UID, { id: 'other', server_timestamp: 1020 });
  slow.release();
  await vi.waitFor(() => expect(messenger.messages._messages.map(({ id }) => id)).toEqual(['other', 'one', 'm1000']));
});

test('what was written while the line was down is asked for until it is there', async () => {
  const { server, messenger, messageCenter } = await startClinic({ times: [1000] });
  // On the new line the messenger tells the server its latest time, 1000, from which the server
  // can see that `answer` was missed.
  server.sockets.drop();
  server.clinics.write(UID, { id: 'answer', server_timestamp: 1010 });
  server.next('GET', MESSAGES, { status: 400 });
  await vi.waitFor(() => expect(messenger.messages._messages.map(({ id }) => id)).toEqual(['answer', 'm1000']));
  expect(messageCenter.unreadNum).toBe(1);
});

test('messages of the same second keep their order, and one with an impossible time holds up no other', async () => {
  const { server, messenger, restart } = await startClinic({ times: [1000] });
  // Pushed straight into the list, so nothing announces it. The announcement of `other` brings
  // both, and the later one in the server's list stands on top.
  server.clinics.messagesOf(UID).push({ id: 'one', type: 'text', content: {}, from: '90001', server_timestamp: 1010 });
  server.clinics.write(UID, { id: 'other', server_timestamp: 1010 });
  const shown = () => messenger.messages._messages.map(({ id }) => id);
  await vi.waitFor(() => expect(shown()).toEqual(['other', 'one', 'm1000']));
  // Taken as seconds, this is over 30,000 years ahead. Were it to become the time up to which the
  // phone has everything, the message of 1030 would count as known and not be asked for.
  server.clinics.write(UID, { id: 'odd', server_timestamp: 1_020_000_000_000 });
  await vi.waitFor(() => expect(shown()).toContain('odd'));
  server.clinics.write(UID, { id: 'next', server_timestamp: 1030 });
  await vi.waitFor(() => expect(shown()).toEqual(['next', 'odd', 'other', 'one', 'm1000']));
  const again = await restart();
  expect(again.messenger.messages._messages.map(({ id }) => id)).toEqual(shown());
});

test('a message whose answer was lost is not sent twice, also after the app was closed', async () => {
  const { server, messenger, restart } = await startClinic({ times: [1000] });
  server.next('POST', MESSAGES, { lost: true, times: Infinity });
  server.sockets.isRefusing = true; // so that it does not come back by itself
  server.sockets.drop();
  await messenger.send({ type: 'text', content: { text: '你好' } });
  expect(messenger.messages._messages[0]).toMatchObject({ status: 'sendFailed', content: { text: '你好' } });
  const { messenger: later } = await restart();
  const [failed] = later.messages._messages;
  // Counted just before, so the comparison at the end shows that `resend` finds the message on the
  // server and does not post it again.
  const posts = server.requestsTo('POST', MESSAGES).length;
  await later.resend(failed!);
  expect(later.messages._messages.map(({ id, status }) => [id, status])).toEqual([
    [failed!.id, 'sent'],
    ['m1000', undefined],
  ]);
  expect(server.requestsTo('POST', MESSAGES)).toHaveLength(posts);
});

test('what somebody writes on a full phone is sent, and kept when there is room again', async () => {
  const { server, messenger, restart } = await startClinic({ times: [1000] });
  // The spy sits on the prototype and so reaches the storage that the chat already holds. One save
  // fails, later ones go through.
  vi.spyOn(SequenceStorage.prototype, 'batchSave').mockRejectedValueOnce(new Error('The phone is full'));
  await messenger.send({ type: 'text', content: { text: '你好' } });
  const shown = () => messenger.messages._messages.map(({ content, status }) => [content.text, status]);
  expect(shown()[0]).toEqual(['你好', 'sent']);
  expect(server.requestsTo('POST', MESSAGES)).toHaveLength(1);
  const again = await restart();
  expect(again.messenger.messages._messages[0]).toMatchObject({ content: { text: '你好' }, status: 'sent' });
});

test('a history that does not open says so, and can be tried again', async () => {
  const { server, phone, messageCenter: inbox, restart } = await startClinic({ times: [1000] });
  server.clinics.write(UID, { server_timestamp: 1010 });
  await vi.waitFor(() => expect(inbox.unreadNum).toBe(1));
  const open = vi.spyOn(phone.databases, 'open').mockRejectedValue(new Error('The phone is full'));
  const { messenger, messageCenter } = await restart('failed');
  expect(messenger.messages._messages).toEqual([]);
  // The count must not depend on the history: it is known even while no message can be shown.
  expect(messageCenter.unreadNum).toBe(1);
  open.mockRestore();
  await messenger.history.load();
  expect(messenger.messages._messages).toHaveLength(2);
});

test('a PDF of another app goes to the clinic, and a failure is told, and mended when that app has closed', async () => {
  const { server, phone, shown, messenger } = await startClinic();
  await phone.files.write('/inbox/报告.pdf', 'values', 'utf-8');
  const targets = ShareManagerJS.getInstance().getShareDestinations(UID, 'pdf');
  const target = targets.find(({ title }) => title === '发送给朔川专家')!;
  await target.func!('file:///inbox/报告.pdf');
  const [body] = server.requestsTo('POST', MESSAGES).map(({ body }) => body);
  expect(body).toMatchObject({ type: 'file', convid: UID, content: { file_name: '报告.pdf', file_id: expect.any(String) } });
  expect(server.storage.find((body!.content as { file_id: string }).file_id)!.bytes!.toString()).toBe('values');
  expect(messenger.messages.coverData.unreadNum).toBe(1);

  // Without an address for the upload no message is posted, so `send` gives false and `func`
  // throws.
  server.next('GET', /signed_url/, { status: 403 });
  await expect(target.func!('file:///inbox/报告.pdf')).rejects.toThrow();
  expect(server.requestsTo('POST', MESSAGES)).toHaveLength(1);
  void target.onFailed!('file:///inbox/报告.pdf');
  expect(shown.alerts).toEqual(['分享报告.pdf失败，请在“对话专家”的页面中重发']);
  // From here on the messenger has to use its own copy, which it made before it tried to send.
  await phone.files.delete('/inbox/报告.pdf');
  await messenger.resend(messenger.messages._messages[0]!);
  expect(server.requestsTo('POST', MESSAGES)).toHaveLength(2);
});

test('after the sign-out nothing is asked for, and the history has gone', async () => {
  const { server, phone, messenger, exit } = await startClinic({ times: [1000] });
  await exit();
  await vi.waitFor(() => expect(server.sockets.at(NOTIFICATIONS)).toEqual([]));
  const { length } = server.requests;
  await messenger.displayPrevMessages();
  // An answer that comes late cannot bring the history back.
  await expect(messenger.messages.addMessages([{ id: 'late', type: 'text', content: {} }])).rejects.toThrow();
  expect(server.requests).toHaveLength(length);
  expect(ShareManagerJS.getInstance().getShareDestinations(UID, 'pdf')).toEqual([]);
  expect(await (await phone.databases.open(FILE)).run('SELECT name FROM sqlite_master')).toEqual([]);
});

test('a paid round begins, is followed until the doctors are there, and ends', async () => {
  const { server, consultationManager } = await startClinic({ consultation: true });
  await vi.waitFor(() => expect(consultationManager.consultations.size).toBe(1));
  const consultation = consultationManager.consultations.get(UID)!;
  const reads = () => server.requestsTo('GET', /consultations\/10001$/).length;
  const sent = () => ['POST', 'PUT'].flatMap((method) => server.requestsTo(method, /consultations/).map(({ body }) => body));
  await consultation.refresh();
  expect([consultation.inited, consultation.order]).toEqual([true, null]);

  // With `setTimeout` alone faked, the pauses between readings pass at once, while dates stay
  // real.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  server.next('POST', /consultations/, { lost: true });
  // The second call meets a start under way and gives false, so one request goes out. The first
  // gives true although its answer was lost.
  expect(await Promise.all([consultation.start('jovu_demo'), consultation.start('jovu_demo')])).toEqual([true, false]);
  expect(sent()).toEqual([{ convid: UID, clinic_id: 'jovu_demo' }]);
  const before = reads();
  // Lets five seconds pass, then waits until `reading` readings have been made since `before` and
  // none is under way.
  const wait = async (reading: number) => {
    await vi.advanceTimersByTimeAsync(5000);
    await vi.waitFor(() => expect([reads() - before, consultation.refreshing]).toEqual([reading, false]));
  };
  await wait(1);
  // Each server counts time in its own way.
  for (const update_time of ['2026-02-10T08:00:00Z', undefined]) {
    server.next('GET', /consultations\/10001$/, { fields: { order: { _id: '7', status: 'init', update_time } } });
    // The sum is worked out before time moves on: one more reading than so far, because `init` is
    // still followed.
    await wait(reads() - before + 1);
    expect(consultation.order).toMatchObject({ _id: '7', ...(update_time && { update_time }) });
  }
  server.clinics.setConsultation(UID, 'in_process');
  await wait(reads() - before + 1);
  expect(consultation.isInProcess).toBe(true);
  // No `+ 1` here: once the doctors are there, five more seconds bring no further reading.
  await wait(reads() - before);
  vi.useRealTimers();

  const orderReads = (status: string) =>
    server.next('GET', /consultations\/10001$/, { fields: { order: { ...consultation.order, status } } });
  orderReads('init'); // as an answer that was on its way while the doctors came
  await consultation.refresh();
  // At an equal `update_time`, `init` must not replace `in_process`, whereas `unpaid` further down
  // must.
  expect(consultation.isInProcess).toBe(true);

  await consultation.cancel();
  expect(sent()).toHaveLength(1);
  server.next('PUT', /consultations/, { withoutLength: true });
  orderReads('unpaid'); // within the same second
  await Promise.all([consultation.end(), consultation.end()]);
  // Bodies of POST come first in `sent()`, so the second entry is the PUT; the other `end()` sent
  // none.
  expect(sent()[1]).toEqual({ put_method: 'end' });
  await expect.poll(() => consultation.isUnpaid).toBe(true);
  await expect(consultation.start('jovu_demo')).rejects.toThrow('The current consultation has not been done');
  expect(sent()).toHaveLength(2);
});

test('of the plans, those that go on come first, and those to come are left out', async () => {
  const { server, clinic } = await startClinic();
  vi.spyOn(clock, 'today', 'get').mockReturnValue('2026-02-10');
  const entry = (start_day: string, end_day: string) => ({ type: 'HMPEntry', start_day, end_day });
  const plans = [
    entry('2026-02-01', '2026-02-20'),
    entry('2026-02-10', '2026-02-28'),
    entry('2026-02-01', '2026-02-09'),
    entry('2026-02-11', '2026-02-28'),
  ];
  // The medication is dropped for its type and does not move to `routineMedications`, which is
  // filled from its own list.
  server.clinics.plansOf(UID).home_monitor_plan.push(...plans, { type: 'MedicationEntry', first_day: '2026-02-01' });
  await clinic.refreshPlans();
  // On 2026-02-10 the second plan began last and leads, the first follows, the third ended on the
  // 9th, and the fourth begins on the 11th and is left out.
  expect(clinic.homeMonitorPlan).toEqual([plans[1], plans[0], plans[2]]);
  expect(clinic.routineMedications).toEqual([]);
});
