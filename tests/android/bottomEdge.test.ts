/*
 * Checks that the lowest controls of several screens stay in sight, clear of the navigation bar
 * and of the keyboard. Each test opens a screen or dialog and passes the name of a view to a
 * shared check, along with the height in the window that the view has to stay above. The keyboard
 * has to be up before its line is used, so focusing a field or showing the keyboard comes before
 * those checks.
 */
import { expect, test } from 'vitest';

import { install, openSignedIn, type AndroidApp } from './AndroidApp';
import { INSETS, KEYBOARD_TOP, WINDOW } from './phone/layout';

/**
 * 852 - 48 = 804 dp, counted from the top of the window.
 */
const BAR_TOP = WINDOW.height - INSETS.bottom;

/** All of it shows above this line, and no scroll view around it cuts it off. */
async function expectAbove(line: number, app: AndroidApp, name: string) {
  const view = await app.find(name);
  // Nested scroll views each narrow what can be seen, so the tightest edge among them counts
  // below.
  const frames = view.lineage.filter(({ kind }) => kind === 'RCTScrollView').map(({ span }) => span);
  // Edges are rounded to pixels.
  const [top, bottom] = [view.span.top + 0.5, view.span.bottom - 0.5];
  // A soft expectation lets the bottom be checked as well when the top fails.
  expect.soft(top, `the top of ${name}`).toBeGreaterThan(Math.max(INSETS.top, ...frames.map(({ top }) => top)));
  // With the half dp taken off, a view that ends exactly at 804 counts as 803.5 and passes, while
  // one that ends at 805 counts as 804.5 and fails.
  expect.soft(bottom, `the bottom of ${name}`).toBeLessThan(Math.min(line, ...frames.map(({ bottom }) => bottom)));
}

test("the chat's field lies above the navigation bar, and above the keyboard", async () => {
  const field = '请输入您想说的话';
  const app = await openSignedIn();
  await app.open('NewConversation');
  await expectAbove(BAR_TOP, app, field);
  await app.focus(field);
  await expectAbove(KEYBOARD_TOP, app, field);
});

test("a form's note and its button show above the keyboard", async () => {
  const app = await openSignedIn();
  await app.open('BloodPressureInput');
  await app.focus('备注');
  await expectAbove(KEYBOARD_TOP, app, '备注');
  await expectAbove(KEYBOARD_TOP, app, '完成记录');
});

test("a sheet's 取消 lies above the navigation bar, and above the keyboard", async () => {
  const app = await openSignedIn();
  await app.open('UserProfile');
  await app.press('头像');
  await expectAbove(BAR_TOP, app, '取消');
  // No field has been focused in this sheet, so the keyboard is brought up directly.
  await app.showKeyboard();
  await expectAbove(KEYBOARD_TOP, app, '取消');
});

test('the note in a tall sheet shows above the keyboard, and so does its button', async () => {
  const app = await openSignedIn();
  await app.open('BloodPressureDetail');
  await app.press('修改生活记录');
  await app.focus('备注');
  await expectAbove(KEYBOARD_TOP, app, '备注');
  await expectAbove(KEYBOARD_TOP, app, '保存记录');
});

test('a dialog that is as tall as can be ends above the navigation bar', async () => {
  const app = await install();
  // Published before the app starts. Forty lines of note give the dialog long content, which must
  // not push its last button under the bar.
  app.server.versions.published = [{ version: '9.0.0', note: '报告更清楚\n'.repeat(40), url: app.server.url }];
  await app.start();
  await expectAbove(BAR_TOP, app, '下次再说');
});
