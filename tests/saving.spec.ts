/*
 * Holds back the server's answer to a save, a deletion or a payment and checks how the screen
 * copes meanwhile. After 20 seconds let pass on the page's clock the person reads 超时; a second
 * press is told that the first is still under way, and a late answer still counts. `forms` and
 * `waits` are tables from which loops make one test per row, with `hold` and `release` deciding
 * when the server answers. The clock is installed before the app opens, so that the app's timers
 * run on it.
 */
import type { App } from './App';
import { expect, test } from './fixtures';
import { openToilet } from './toiletOwner';

/**
 * The time is in seconds, here one minute ago. The `_id` is what the sheet's path in `forms` ends
 * on, so the two must change together.
 */
const reading = {
  _id: 'mine',
  category: 'blood_pressure',
  start_time: Date.now() / 1000 - 60,
  entries: [{ term_ref: 'lab_tests:BP_Sys', value: '118', unit: 'mmHg' }],
};

/** Each with its page, the button that opens it there, its field, the button that saves it, and what its save waits for. */
const forms = [
  ['a form', 'UserHealthInfo', '烟酒嗜好', '烟龄', '完成', 'PATCH', /health_info$/],
  ['a sheet', 'BloodPressureDetail', '修改生活记录', '备注', '保存记录', 'GET', /documents\/mine$/],
] as const;

// The method in a row is that of the request to be held, not always the one that writes: the
// sheet's row holds a GET, though its text goes out by PATCH or PUT.
for (const [what, route, opener, field, button, method, path] of forms) {
  test(`${what} that is changed while a slow save goes on stays open, and is saved next`, async ({ app, page, server }) => {
    const person = server.addPerson();
    server.healthData.addDocument(person.uid, reading);
    await page.clock.install();
    await app.openSignedIn(person);
    await app.openLink(route);
    await app.pressNew(opener);
    const input = page.getByLabel(field, { exact: true });
    const save = page.getByRole('button', { name: button, exact: true });
    // Gathers the bodies of both writing methods, whichever the row holds back; the inner `method`
    // hides the outer one. As one string they can be searched for a value at any depth.
    const sent = () =>
      JSON.stringify(['PATCH', 'PUT'].flatMap((method) => server.requestsTo(method, path).map(({ body }) => body)));

    // Set only once the form is open, so that what it loads on opening is not held. Without
    // `times: Infinity`, a repeated request could be answered and end the wait early.
    const slow = server.next(method, path, { hold: true, times: Infinity });
    // Opening the page may already have asked for the same path, so the test waits for growth and
    // not for a fixed count.
    const before = server.requestsTo(method, path).length;
    await input.fill('121');
    await save.click();
    await expect.poll(() => server.requestsTo(method, path).length).toBeGreaterThan(before);
    await app.letPass(20_000);
    await expect(page.getByText('超时')).toBeVisible();
    await save.click();
    await expect(page.getByText('上一次操作尚未完成')).toBeVisible();
    // The save under way carries 121. This edit must outlive its answer: the field keeps 122, the
    // form stays open, and 122 has not been sent.
    await input.fill('122');
    slow.release();
    await expect(page.getByText('刚才提交的内容已保存')).toBeVisible();
    await expect(input).toHaveValue('122');
    expect(sent()).not.toContain('122');

    // The first save is over, so this press is accepted. Nothing is changed after it, and the form
    // may close.
    await save.click();
    await expect(input).toBeHidden();
    expect(sent()).toContain('122');
  });
}

test('a form closes once what it holds was deleted, however long that takes', async ({ app, page, server }) => {
  await page.clock.install();
  await app.openSignedIn(server.addPerson());
  await app.openLink('DiseaseDetail', { disease: { term_ref: 'health_tags:high_bp' }, isUpdate: true });
  const slow = server.next('PATCH', /health_info$/, { hold: true, times: Infinity });
  await app.pressNew('删除该档案');
  await app.pressNew('确认');
  await expect.poll(() => server.requestsTo('PATCH', /health_info$/).length).toBe(1);
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  // The answer comes after the screen has given up waiting. No further press follows, so the late
  // success alone has to close the form.
  slow.release();
  await expect(page.getByRole('button', { name: '删除该档案' })).toBeHidden();
});

/** Each leads to what is tapped, and names what that asks the server. */
const waits = {
  // Like the others, stops just before the deciding press and hands the button back, since the
  // test must count requests and set the hold first.
  async 'the first answers of a new account'(app: App) {
    app.server.addAccount({ mobile: '13600000003', name: '小红', birth_date: 0 });
    await app.open();
    await app.enterNumber('13600000003');
    await app.enterCode('13600000003');
    await app.pressNew('下一步');
    await app.page.getByRole('radio', { name: '女' }).click();
    return { control: app.page.getByRole('button', { name: '下一步' }), method: 'PUT', path: /profile$/ };
  },
  async 'the time at which a toilet tests by itself'(app: App) {
    await openToilet(app, app.server);
    await app.page.getByRole('button', { name: '无扰检测' }).click();
    await app.page.getByRole('button', { name: '设置我的自动检测' }).click();
    return { control: app.page.getByRole('button', { name: '确定' }), method: 'PUT', path: /auto_testing\/time$/ };
  },
  async 'another name for a toilet'(app: App) {
    await openToilet(app, app.server);
    await app.page.getByRole('button', { name: /设备名称/ }).click();
    // One segment and the end must follow `devices/`, so a path such as
    // `devices/x/auto_testing/time` does not match.
    return { control: app.page.getByRole('button', { name: '保存' }), method: 'PUT', path: /devices\/[^/]+$/ };
  },
  async 'a payment'(app: App) {
    const person = app.server.addPerson();
    app.server.orders.add(person.uid, { _id: 'order' });
    await app.openSignedIn(person);
    await app.openLink('Payment', { orderId: 'order' });
    // The press is held at the reading of the order, a GET that opening the screen may have sent
    // before.
    return { control: app.page.getByRole('button', { name: '去支付' }), method: 'GET', path: /orders\/order$/ };
  },
};

for (const [what, lead] of Object.entries(waits)) {
  test(`${what}: a server that does not answer gives the screen back in time`, async ({ app, page, server }) => {
    await page.clock.install();
    const { control, method, path } = await lead(app);
    // The button must be there before requests are counted and held, or the hold could catch what
    // the screen needs to show it.
    await control.waitFor();
    const before = server.requestsTo(method, path).length;
    const silent = server.next(method, path, { hold: true, times: Infinity });
    await control.click();
    await expect.poll(() => server.requestsTo(method, path).length).toBeGreaterThan(before);
    await app.letPass(20_000);
    await expect(page.getByText('超时')).toBeVisible();
    await control.click();
    await expect(page.getByText('上一次操作尚未完成')).toBeVisible();
    silent.release();
  });
}
