import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { Feedbacks } from './Feedbacks';

test('commands can be read back until they are closed', async () => {
  const { server, startApp, signIn } = await startWorld();
  const { profile, uid } = server.addPerson();
  const feedbacks = new Feedbacks(await signIn(await startApp(), profile.mobile));
  const asked = () => server.requestsTo('GET', /feedbacks$/).at(-1)!.query;
  const target = `journey:${uid}`;

  const id = await feedbacks.sendFeedback(target, { cmd: 'quit_journey' });
  const [feedback] = await feedbacks.queryPendingFeedbacks({ status: 'closed', target: '', limit: 0 });
  expect(asked()).toEqual({ status: 'pending' });
  expect(feedback).toMatchObject({ id, targe: target, status: 'pending', content: { cmd: 'quit_journey' } });
  expect(feedback!.createdTime).toBeGreaterThan(Date.now() - 60_000);

  await expect.poll(async () => (await feedbacks.queryFeedbackById(id)).status).toBe('closed');
  await feedback!.refresh();
  expect(feedback!.status).toBe('closed');
  expect(await feedbacks.queryFeedbacks()).toHaveLength(1);
  expect(asked()).toEqual({});
});

test('what a spinner waits for is asked before all that others load', async () => {
  const { server, phone, startApp, signIn } = await startWorld();
  const feedbacks = new Feedbacks(await signIn(await startApp(), server.addPerson().profile.mobile));
  const requests = vi.spyOn(phone.http, 'request');
  await feedbacks.carryOut('journey', { cmd: 'join_journey' });
  expect(new Set(requests.mock.calls.map(([, { isAwaited }]) => isAwaited))).toEqual(new Set([true]));
});

test('a command whose answer got lost is looked for, and never sent twice', async () => {
  const { server, startApp, signIn } = await startWorld();
  const { profile, uid } = server.addPerson();
  const feedbacks = new Feedbacks(await signIn(await startApp(), profile.mobile));
  const settings = { walk: { progress: 1, result: undefined } };
  const send = () => feedbacks.sendFeedback('journey', { cmd: 'update_setting', settings });
  const sent = () => server.requestsTo('POST', /feedbacks$/).length;

  server.next('POST', /feedbacks$/, { withoutLength: true });
  const id = await send();
  expect(await feedbacks.queryFeedbackById(id)).toMatchObject({ content: { cmd: 'update_setting' } });
  expect(sent()).toBe(1);

  server.next('POST', /feedbacks$/, { cut: true });
  await expect(send()).rejects.toThrow('网络异常');
  expect(sent()).toBe(2);
  expect(server.feedbacks.of(uid)).toHaveLength(1);
});

test('an equal command that was carried out just before does not pass for one without an answer', async () => {
  const { server, startApp, signIn } = await startWorld();
  const feedbacks = new Feedbacks(await signIn(await startApp(), server.addPerson().profile.mobile));
  const carryOut = (patienceMillis?: number) => feedbacks.carryOut('journey', { cmd: 'join_journey' }, { patienceMillis });
  server.feedbacks.workMillis = 0;
  await carryOut();
  server.feedbacks.workMillis = Infinity;
  server.next('POST', /feedbacks$/, { lost: true });
  await expect(carryOut(1000)).rejects.toThrow('超时');
});
