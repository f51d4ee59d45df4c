/*
 * Drives the journey screens in a browser against a simulated server, and compares what people see
 * with the requests that reached the server. A test sets up a person and the state of the server,
 * signs in, opens a screen by link and then presses through it. Refusals and delays are put on the
 * server before the press that is to meet them, and a page clock is installed before the app
 * opens, so that hours can pass at once. The body of a recorded POST gives the evidence of what
 * was reported, including attempts that the server refused.
 */
import type { Simulator } from '../simulator/startSimulator';
import type { App } from './App';
import { expect, test } from './fixtures';

/**
 * One pattern serves both to make a report fail and to find the recorded reports, so the refused
 * requests are the same kind as the counted ones. The end anchor keeps longer paths out.
 */
const FEEDBACKS = /feedbacks$/;

/** What was reported of the actions. */
const reports = ({ server }: App) =>
  server.requestsTo('POST', FEEDBACKS).map(({ body }) => Object(body.content).settings as object);

// This runs after a failed test as well, so a fixed time such as 2026-03-07T20:00 does not carry
// over into the next test.
test.afterEach(({ server }) => server.clock.reset());

/** Somebody who has all that the phone itself could advise, on a journey or not. */
function somebody(server: Simulator) {
  const person = server.addPerson();
  const { uid } = person;
  const toilet = server.toilets.add({ serialNumber: '2024BBBK0001', owner: uid });
  const { record } = server.readers.add({ version: 2 });
  // The record of the reader is spread first, so that the empty keys and the one fingerprint
  // replace whatever it holds under these names. The fingerprint carries the uid of this person,
  // which ties it to them.
  toilet.state.remote_controller = { ...record, keys: [], fingerprints: [{ id: 'f1', uid, title: '手指 1' }] };
  // Written on the server before the sign-in, so the app has to learn it by its own requests. The
  // first test waits for those before it opens a journey.
  for (const guide of ['journey', 'journeyJoined']) server.userGuides.seenBy(uid).add(guide);
  return person;
}

test('the sheet with the actions of the day makes room for a report while there is advice', async ({ app, page, server }) => {
  const person = somebody(server);
  server.journeys.join(person.uid, 'default');
  // Advice that is already closed must not make room: the first visit below still expects the
  // sheet at its full height.
  server.healthAdvices.write(person.uid, 'drink_water', { closed: true });
  // Installed before the app opens, so that the timers of the app begin on the controlled clock.
  await page.clock.install();
  await app.openSignedIn(person);
  // Until then, nobody knows that they have seen the guide.
  await expect.poll(() => server.requestsTo('GET', /user_guide$/).length).toBe(5);
  // Without the exact match this would also find headings that merely contain the word, as 明日行动
  // does.
  const title = page.getByRole('heading', { name: '行动', exact: true });
  /** How far down the sheet begins, once it has decided where to rest. */
  async function visit() {
    // Every visit opens the screen anew, because the sheet picks its resting place when it opens.
    // The steps wait for the content first, then for timers, then for animations, and measure
    // last.
    await app.openLink('JourneyHome');
    await expect(page.getByText('明日行动')).toBeVisible();
    await app.letPass(600);
    // The sheet is found by its place, three elements above its heading. Another wrapper around
    // the heading would make this measure a different box.
    const sheet = title.locator('xpath=../../..');
    // A box read during the movement would give a height somewhere between the resting places.
    // With no animation running the list is empty and the wait ends at once.
    await sheet.evaluate((view) => Promise.all(view.getAnimations().map(({ finished }) => finished)));
    return (await sheet.boundingBox())!.y;
  }
  async function leave() {
    await app.pressBack();
    // The next visit looks for the same heading, so the old one has to be gone before the screen
    // is opened again.
    await expect(title).toBeHidden();
  }
  // These are distances from the top of the page: 812 - 756 = 56 for the full sheet and 812 - 540
  // = 272 for the lowered one. The smaller number is the higher sheet.
  const FULL = 812 - 756;
  const LOWERED = 812 - 540;
  expect(await visit()).toBe(FULL);
  await expect(page.getByRole('button', { name: '旅程中心' })).toBeVisible();

  server.healthAdvices.write(person.uid, 'wiki');
  // The new advice may reach the app after the screen has opened, and an open sheet is not
  // expected to move by itself. So a try that came too early is left and the screen visited again,
  // until the sheet rests at 272.
  await expect(async () => {
    await leave();
    expect(await visit()).toBe(LOWERED);
  }).toPass();

  const { x, y } = (await title.boundingBox())!;
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The finger moves 60 up in three steps of 20, but the heading has to end 216 higher, since y -
  // 272 + 56 = y - 216. The sheet must therefore go on to its full height by itself after the
  // release.
  await page.mouse.move(x, y - 60, { steps: 3 });
  await page.mouse.up();
  await expect.poll(async () => (await title.boundingBox())!.y).toBe(y - LOWERED + FULL);
});

test('the home of a journey shows what is to do, also after a failure, what was done, and the next day', async ({
  app,
  page,
  server,
}) => {
  // The server's clock comes first, because the page clock takes its start from it. Both then
  // stand at 20:00 on the second day of a journey that began on 6 March.
  server.clock.set('2026-03-07T20:00');
  await page.clock.install({ time: server.clock.now() });
  const person = somebody(server);
  server.journeys.join(person.uid, 'default', '2026-03-06');
  await app.openSignedIn(person);
  // The first reading of the plan is refused, which brings up the button to load again. It has to
  // be arranged before the link opens the screen.
  server.next('GET', /journeys_plan$/, { status: 400 });
  await app.openLink('JourneyHome');
  await app.pressNew('重新加载');
  // A locator is looked up afresh at each use, so the same name finds the button of the new day
  // after midnight further below.
  const water = page.getByRole('button', { name: '喝水 2000 毫升' }).first();
  await expect(water).toContainText('0%');

  // A server that takes its time holds nobody up.
  server.feedbacks.workMillis = Infinity;
  // The report is sent but never carried out, as the work of the server now takes forever. The
  // person can still leave the action, and the home keeps showing 0% because it shows what the
  // server knows.
  await water.click();
  await app.pressNew('+500ml');
  await app.goBack();
  await app.letPass(6000);
  await expect(water).toContainText('0%');
  // The progress is written straight into the calendar, as if the server had done its work at
  // last: 500 of 2000 ml makes 25%. It must be written before the announcement, which makes the
  // app read the calendar again.
  server.calendar.of(person.uid).find(({ date }) => date === '2026-03-07')!.progress = 500;
  server.calendar.announce(person.uid);
  await app.letPass(600);
  await expect(water).toContainText('25%');

  await page.evaluate(() => window.virtualPhone.setAppState('background'));
  // Twelve hours from 20:00 lead to 08:00 on 8 March, so midnight passes while the app is in the
  // background. Counting from 6 March, that is the third day.
  await app.letPass(12 * 3_600_000);
  await page.evaluate(() => window.virtualPhone.setAppState('active'));
  await expect(page.getByText('第3天')).toBeAttached();
  // The 500 ml belong to 7 March, so the new day starts from nothing and its button can be
  // pressed.
  await expect(water).toContainText('0%');
  await expect(water).toBeEnabled();
});

test('each kind of action opens from the home with all that it has to show, also while the reports fail', async ({
  app,
  page,
  server,
}) => {
  const person = somebody(server);
  server.journeys.join(person.uid, 'default');
  await app.openSignedIn(person);
  // The refusal holds for the rest of the test, so every action below has to open without the
  // reports.
  server.next('GET', /journeys_reports$/, { status: 400, times: Infinity });
  await app.openLink('JourneyHome');
  await expect(page.getByText('明日行动')).toBeVisible(); // until then, the tab beneath has the same buttons
  const open = (name: string) => page.getByRole('button', { name }).first().click();

  await open('心情小记');
  await page.getByRole('radio', { name: '难过' }).click();
  await app.pressNew('打卡');
  await app.pressNew('返回旅程');

  await open('补充维生素 C');
  await app.pressNew('吃了蔬菜');
  await app.pressNew('返回旅程');

  await open('为什么要好好喝水');
  // The article is a document of its own inside a frame, so its heading cannot be found from the
  // page itself.
  await expect(page.locator('iframe').contentFrame().getByRole('heading', { name: '喝水' })).toBeVisible();
  await app.pressNew('暂时不用');
  await app.goBack();

  await open('为什么要定期检测');
  await expect(page.getByText('水喝得不够')).toBeVisible();
  await app.pressNew('我知道了');
  // The reports have to arrive in the order of the presses. A choice with a value sends value and
  // text, a plain button sends its text alone, and the last action, which offers no choice, sends
  // no result. Polling allows for the last report still being on its way.
  await expect
    .poll(() => reports(app))
    .toEqual([
      { emotion_diary: { progress: 1, result: { value: 'sad', button_text: '难过' } } },
      { VC_supplement: { progress: 1, result: { button_text: '吃了蔬菜' } } },
      { important_drink_water: { progress: 1, result: { button_text: '暂时不用' } } },
      { reason_of_regular_test: { progress: 1 } },
    ]);
});

test('the end of a journey is told until the server knows that the person knows', async ({ app, page, server }) => {
  const person = somebody(server);
  const { uid } = person;
  server.journeys.join(uid, 'default');
  server.journeys.end(uid, 'default', 'finished');
  await page.clock.install();
  await app.openSignedIn(person);
  await app.openLink('JourneyHome');
  // This is the first of three attempts: refused, never answered by any work, and carried out.
  // After the refusal the home with the actions must stay hidden, as the end is not yet
  // acknowledged.
  server.next('POST', FEEDBACKS, { status: 400 });
  await app.pressNew('好的');
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(page.getByText('二十一天，养成喝水好习惯').last()).toBeVisible();
  await expect(page.getByRole('heading', { name: '行动', exact: true })).toBeHidden();
  await app.pressBack();

  server.feedbacks.workMillis = Infinity;
  await app.openLink('JourneyHome');
  await app.pressNew('好的');
  // The refused attempt left nothing here, so one entry means that the second has arrived. The
  // clock may move only after that, or the 20 seconds could pass before the app has begun to wait.
  await expect.poll(() => server.feedbacks.of(uid)).toHaveLength(1);
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  await app.pressBack();

  // From here on the server finishes its work after 400 ms, so this attempt can succeed.
  server.feedbacks.workMillis = 400;
  await app.openLink('JourneyHome');
  await app.pressNew('好的');
  const command = { target: `journey:default:${uid}`, content: { cmd: 'finish_journey' } };
  // All three attempts must have sent the same command, since the refused and the unfinished one
  // count among the requests too.
  await expect.poll(() => server.requestsTo('POST', FEEDBACKS).map(({ body }) => body)).toEqual(Array(3).fill(command));
  await expect(page.getByText('二十一天，养成喝水好习惯').last()).toBeVisible();
  await app.pressBack();
  await app.openLink('JourneyHome');
  // This text was expected after the refusal as well, so it does not show by itself that the end
  // is over. The check after it does.
  await expect(page.getByText('二十一天，养成喝水好习惯').last()).toBeVisible();
  await expect(page.getByText('探索完整个旅程')).toBeHidden();
});

test('journeys are read again when people come back from another app', async ({ app, page, server }) => {
  await app.openSignedIn(somebody(server));
  await app.openLink('JourneyHome');
  await expect(page.getByText('二十一天，养成喝水好习惯').last()).toBeVisible();
  // The pattern takes one user id and ends at the last word, so reads of journeys_plan or
  // journeys_reports are not counted.
  const reads = () => server.requestsTo('GET', /users\/\w+\/journeys$/).length;
  const before = reads();
  // The app becomes active twice, once straight from inactive and once after the background. Two
  // more reads are expected, so a short interruption counts like a full absence.
  for (const state of ['inactive', 'active', 'background', 'inactive', 'active'] as const)
    await page.evaluate((state) => window.virtualPhone.setAppState(state), state);
  await expect.poll(reads).toBe(before + 2);
});

test('an article takes the height that its page tells, and can be read once more after a refusal', async ({
  app,
  page,
  server,
}) => {
  const paragraphs = Array(60).fill('每天八杯水。') as string[];
  // A copy of the first article under its own id, which the action names as its record_id. Sixty
  // paragraphs make it taller than the frame may become.
  server.articles.list.push({ ...server.articles.list[0]!, _id: 'a1', title: '为什么要喝水', paragraphs });
  await app.openSignedIn();
  const detail = { id: 'drink_water', title: '喝水', actions: { active: { record_id: 'a1' } } };
  await app.openLink('ShortScienceAction', { detail, action: { state: 'active' } });
  const article = page.locator('iframe');
  await expect(article.contentFrame().getByRole('heading', { name: '为什么要喝水' })).toBeVisible();
  // It tells more than it can have, so its end has to be scrolled up.
  await expect.poll(async () => (await article.boundingBox())?.height).toBeGreaterThan(1000);
  // The wheel acts on what lies under the mouse, so the mouse has to be over the frame first. The
  // scroll position is then read inside the article, not in the page around it.
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 300);
  const body = article.contentFrame().locator('body');
  await expect.poll(() => body.evaluate(() => scrollY)).toBe(300);

  // Sends a height the way the article does, as a JSON string to the window around the frame. It
  // runs inside the frame, so `parent` is the app; the unused first argument is the body element.
  const tell = (height: unknown) =>
    body.evaluate((_, height) => parent.postMessage(JSON.stringify({ type: 'setHeight', height }), '*'), height);
  const heightIs = (height: number) => expect.poll(async () => (await article.boundingBox())?.height).toBe(height);
  await tell(800);
  await heightIs(800);
  // 800 was taken as told, while 2400 ends at 1200: the frame grows no further than that, and the
  // rest is scrolled within it.
  await tell(2400);
  await heightIs(1200);
  // Zero, a negative number and an object are no heights. After them the frame still has to follow
  // the next proper number, 500.
  for (const wrong of [0, -5, { text: '5' }]) await tell(wrong);
  await tell(500);
  await heightIs(500);

  server.next('POST', FEEDBACKS, { status: 400 });
  await page.getByRole('button', { name: '我读完了' }).click();
  await expect(page.getByText('操作失败')).toBeVisible();
  await page.getByRole('button', { name: '我读完了' }).click();
  await expect(page.getByRole('button', { name: '阅读已完成' })).toBeDisabled();
  // The refused press and the second one send the same report, which gives two equal entries.
  await expect.poll(() => reports(app)).toEqual(Array(2).fill({ drink_water: { progress: 1 } }));
});

test('an article can be read to its end in big text, too', async ({ app, page, server }) => {
  const paragraphs = Array(6).fill('每天八杯水，少量多次，不要等口渴了才喝。') as string[];
  server.articles.list.push({ ...server.articles.list[0]!, _id: 'a1', paragraphs });
  await app.openSignedIn();
  await app.enlargeText();
  // No state is handed over here, unlike in the test before, and the article under `active` is
  // expected all the same.
  await app.openLink('ShortScienceAction', { detail: { id: 'drink_water', actions: { active: { record_id: 'a1' } } } });
  const article = page.locator('iframe');
  const end = article.contentFrame().locator('p').last();
  await end.waitFor();
  await page.mouse.move(180, 300);
  // Each try scrolls 300 further until the lower edge of the last paragraph lies above that of the
  // frame. Both boxes are measured in the page, so they can be compared although the text is
  // inside the frame.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    const [text, frame] = [(await end.boundingBox())!, (await article.boundingBox())!];
    expect(text.y + text.height).toBeLessThan(frame.y + frame.height);
  }).toPass();
});

test('one choice answers all that an article asks', async ({ app, page }) => {
  const button = { button_text: '加入', cmd: 'add_action', term: 'drink_water' };
  const question = { title: '每天喝水', subtitle: '两升就好', buttons: [button, { button_text: '不用了' }] };
  // The same question stands here twice, so one press has to change two places.
  const detail = { id: 'introduce_gene', default_target: 3, actions: { active: { pick_action: [question, question] } } };
  await app.openSignedIn();
  await app.openLink('ShortScienceAction', { detail, action: { state: 'active' } });
  await page.getByRole('button', { name: '加入' }).first().click();
  await expect(page.getByRole('button', { name: '行动已加入计划' })).toHaveCount(2);
  // There is one report for both questions. Its progress is the default target of 3, and its
  // result is the whole button, with command and term.
  await expect.poll(() => reports(app)).toEqual([{ introduce_gene: { progress: 3, result: button } }]);

  // A progress of 1 is still below the target of 3, so the buttons are offered again and the other
  // answer can be tried.
  await app.openLink('ShortScienceAction', { detail, action: { state: 'active', progress: 1 } });
  await page.getByRole('button', { name: '不用了' }).first().click();
  await expect(page.getByRole('button', { name: '行动未加入计划' })).toHaveCount(2);
});

test('who checks in without choosing is happy, and a second press only leads back', async ({ app, page, server }) => {
  server.clock.set('2024-03-05T09:00');
  const buttons = [
    { value: 'happly', button_text: '开心' },
    { value: 'sad', button_text: '难过' },
  ];
  const detail = { id: 'emotion_diary', title: '今天心情怎么样', actions: { active: { buttons } } };
  await app.openSignedIn();
  await app.openLink('ChoiceJourneyAction', { detail, action: { state: 'active' } });
  await expect(page.getByText('3月05日')).toBeVisible();
  // On a small screen the last choice has to lie entirely within view, which is what the ratio of
  // 1 asks for.
  await page.setViewportSize({ width: 320, height: 568 });
  await expect(page.getByRole('radio', { name: '难过' })).toBeInViewport({ ratio: 1 });
  // No choice has been touched, so the first of the list is reported, with its value spelled
  // exactly as the data has it. The next press finds a button that only leads back, hence the
  // single report below.
  await app.pressNew('打卡');
  await app.pressNew('返回旅程');
  await expect(page.getByText('今天心情怎么样')).toBeHidden();
  const happy = { emotion_diary: { progress: 1, result: { value: 'happly', button_text: '开心' } } };
  await expect.poll(() => reports(app)).toEqual([happy]);
});

test('advice shows in the variant that was chosen for the person', async ({ app, page }) => {
  const good = { title: '很好', text: '继续' };
  const content = { urinalysis: { title: '尿检', desc: { good, poor: { title: '不太好', text: '多喝水' } } }, empty: {} };
  // A key names a part and a field, its value the variant: `urinalysis-desc` with `good` leads to
  // content.urinalysis.desc.good. The other two lead to nothing of the content and must change
  // nothing.
  const selections = { 'urinalysis-desc': 'good', '__proto__-toString': 'x', 'missing-desc': 'good' };
  const detail = { id: 'introduce_gene', title: '您的建议', content };
  await app.openSignedIn();
  await app.openLink('ContentAction', { detail, action: { desc: { selections } } });
  await expect(page.getByText('很好')).toBeVisible();
  await expect(page.getByText('继续')).toBeVisible();
  await expect(page.getByText('不太好')).toBeHidden();
  // Had the key with `__proto__` been followed for writing, the conversion of every plain object
  // in the page would have changed.
  expect(await page.evaluate(() => String({}))).toBe('[object Object]');
  await app.pressNew('我知道了');
  await expect(page.getByText('很好')).toBeHidden();
  // This is read without polling, so the report must have been sent by the time the screen is
  // gone.
  expect(reports(app)).toEqual([{ introduce_gene: { progress: 1 } }]);
});

test('screens that were opened with nothing show so, and lead back', async ({ app, page }) => {
  await app.openSignedIn();
  // None of these gets parameters, so they have to cope with having neither detail nor action.
  for (const route of ['ShortScienceAction', 'ChoiceJourneyAction', 'ContentAction'] as const) {
    await app.openLink(route);
    await expect(page.getByText('暂无数据').last()).toBeVisible();
    await app.goBack();
  }
});
