import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../../../tests/storeWorld';
import { TestReportsAdapter } from '../../results/reports/TestReportsAdapter';
import { NewestReports } from './NewestReports';

const MOBILE = '13900000029';
const REPORTS = /\/reports$/;

test('after a failure, older reports are asked for only when something has changed', async () => {
  const { server, shown, startApp, signIn } = await startWorld();
  const { uid } = server.addAccount({ mobile: MOBILE });
  const now = Date.now() / 1000;
  for (const days of [0, 30]) server.reports.finishTest(uid, { time: now - days * 24 * 3600 });
  const adapter = new TestReportsAdapter(await signIn(await startApp(), MOBILE));
  const reports = new NewestReports(adapter);
  const asked = () => server.requestsTo('GET', REPORTS).length;
  const settle = async () => {
    let last = -1;
    while (last !== asked()) {
      last = asked();
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  };

  const query = vi.spyOn(adapter, '_query');
  query.mockImplementationOnce(async () => [adapter.buildReport({ _id: 'new', created_time: now, uid })]);
  query.mockRejectedValue(new Error('The server is away'));
  onTestFinished(reports.start());
  await vi.waitFor(() => expect(shown.toasts).toEqual(['获取数据失败']));
  await settle();
  expect(shown.toasts).toHaveLength(1);

  reports.tryAgain();
  await vi.waitFor(() => expect(shown.toasts).toHaveLength(2));

  query.mockRestore();
  reports.tryAgain();
  await vi.waitFor(() => expect(reports.recent).toHaveLength(3));
  await settle();
  const before = asked();
  reports.tryAgain();
  await settle();
  expect(asked()).toBe(before);
});
