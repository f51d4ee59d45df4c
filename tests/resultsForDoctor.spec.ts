/*
 * Follows results of tests from the picker into the chat with the doctors. The tests open a
 * conversation, choose results in the picker and press the button for sending; one puts a message
 * into the chat directly instead. Held or refused requests show that a result is sent once, that a
 * failed one can be repeated, and that the chat recovers when its data was missing. What arrived
 * is checked by the recorded POST requests and by the cards in the chat.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';

const DAY = 86_400;

/**
 * Pages below the current one can have a button of the same name, so the last one is taken.
 */
const sendButton = (page: Page) => page.getByRole('button', { name: '发送', exact: true }).last();

async function openPicker(page: Page) {
  // The field for the message shows that the conversation is open; the menu is reached from there.
  await expect(page.getByPlaceholder('请输入您想说的话')).toBeVisible();
  await page.getByRole('button', { name: '更多', exact: true }).last().click();
  await page.getByRole('button', { name: '历史检测' }).last().click();
}

test('the results that somebody ticks reach the doctors once, in that order', async ({ app, page, server }) => {
  server.talks.areDoctorsSilent = true;
  const person = server.addPerson();
  const now = server.clock.unix();
  server.reports.finishTest(person.uid, { time: now - DAY, values: { PH: '8.3', SG: '1.001' } });
  server.reports.finishTest(person.uid, { time: now });
  await app.openSignedIn(person);
  await app.openLink('NewConversation');
  await openPicker(page);

  const results = page.getByRole('checkbox');
  await expect(results).toHaveCount(2);
  await expect(results.first()).toContainText('无异常');
  await expect(results.last()).toContainText('2 项异常');
  // The list has the newest on top, so ticking the last one first sends yesterday's result ahead
  // of today's.
  await results.last().click();
  await results.first().click();
  // While the first message is held back, the double click and the click on the busy button must
  // not send anything twice.
  const slow = server.next('POST', /\/messages$/, { hold: true });
  await sendButton(page).dblclick();
  await page.getByLabel('正在发送').click();
  slow.release();
  await expect(page.getByText('我的最近检测')).toBeHidden();
  await expect(page.getByPlaceholder('请输入您想说的话')).toBeVisible();

  const sent = server.requestsTo('POST', /\/messages$/).map(({ body }) => body);
  const [yesterday, today] = [...server.healthData.documentsOf(person.uid).values()];
  // Matches the whole list, so a third message or the opposite order would fail.
  expect(sent).toMatchObject([yesterday, today].map((result) => ({ type: 'result_data', content: { id: result!._id } })));
  await expect(page.getByText('尿常规-13项')).toHaveCount(2);
  // The arrows tell which side of the range a value is on: 8.3 is above, 1.001 below.
  await expect(page.getByText('↑8.3')).toBeVisible();
  await expect(page.getByText('↓1.001')).toBeVisible();
});

test('a result that was refused can be sent again, and shows in the chat once its message has arrived', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  server.reports.finishTest(person.uid);
  await app.openSignedIn(person);
  await app.openLink('NewConversation');
  await openPicker(page);
  await page.getByRole('checkbox').click();
  server.next('POST', /\/messages$/, { status: 400 });
  await sendButton(page).click();
  const again = page.getByRole('button', { name: '发送失败 点击重试' });
  await again.waitFor();
  server.next('POST', /\/messages$/, { status: 503 }); // so that only the next try gets there
  // Pressed once: after the 503, the app itself has to try again.
  await again.click();
  await expect(page.getByText('尿常规-13项')).toBeVisible();
});

test('a result in the chat can be had once the line is back, though no health data loaded at the start', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  const [id] = server.reports.finishTest(person.uid).result_data_ids;
  // The message carries just the id, so the chat has to fetch the result to show its card.
  server.talks.write(server.talks.openConsultation(person.uid).convid, person.uid, { id }, 'result_data');
  const failure = server.next('GET', /health_data_ontologies$/, { status: 400, times: Infinity });
  await app.openSignedIn(person);
  await app.openLink('NewConversation');
  const again = page.getByRole('button', { name: '点击重试' });
  await again.waitFor();
  failure.release();
  await again.click();
  await expect(page.getByText('尿常规-13项')).toBeVisible();
});

test('without a tick the button just goes back', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  await app.openLink('NewConversation');
  await openPicker(page);
  await expect(page.getByText('暂无数据')).toBeVisible();
  await sendButton(page).click();
  await expect(page.getByText('我的最近检测')).toBeHidden();
  expect(server.requestsTo('POST', /\/messages$/)).toEqual([]);
});

test('a link has no chat to send results to', async ({ app, page }) => {
  await app.openSignedIn();
  // A messenger in a link is plain data and cannot send, so the page explains where to start
  // instead.
  await app.openLink('NewUrinalysisSending', { messenger: {} });
  await expect(page.getByText('请在咨询对话中选择“历史检测”')).toBeVisible();
  await app.openLink('UrinalysisSending');
  await expect(page.getByText('暂时没有可以咨询的诊所')).toBeVisible();
  await expect(sendButton(page)).toBeHidden();
});
