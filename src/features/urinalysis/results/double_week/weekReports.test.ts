import { expect, test, vi } from 'vitest';

import { WeekReportAdapter } from './WeekReportAdapter';

const report = { _id: 'a/b', created_time: 1_771_030_800.5, start_date: 1_769_875_200, end_date: 1_771_084_799 };

function adapterWith(answer: unknown, type?: string) {
  const requestHealthCenterApi = vi.fn(async (_path: string, _options: object) => answer);
  return {
    asked: requestHealthCenterApi,
    adapter: new WeekReportAdapter({ uid: '1', requestHealthCenterApi } as never, { type }),
  };
}

test('reports are asked for in whole seconds, and a damaged one costs only itself', async () => {
  const { adapter, asked } = adapterWith([report, { ...report, start_date: 'soon' }, null]);
  const window = { startTime: 1_769_875_200_999, endTime: 1_771_084_800_000 };
  const [found, ...others] = await adapter.query({ ...window, order: 'desc', limit: 8 });
  expect([found!.at, found!.startDate, others]).toEqual([1_771_030_800_500, report.start_date, []]);
  expect(asked.mock.calls[0]).toMatchObject([
    '/users/1/double_week/reports',
    { request: { params: { reverse: true, start_date: 1_769_875_200, end_date: 1_771_084_800, limit: 8 } } },
  ]);
  expect(() => found!.loadFromJson({ ...report, _id: 'other' })).toThrow('cannot take in');
  expect(found!.json).toEqual(report);
});

test('one report is found by its id, and belongs to a list of its type', async () => {
  const { adapter, asked } = adapterWith({ ...report, type: 'double_week' }, 'other');
  const found = await adapter.queryById('a/b');
  expect(asked.mock.calls[0]![0]).toBe('/users/1/double_week/reports/a%2Fb');
  expect([adapter.isAdapterRecord(found), adapterWith(null).adapter.isAdapterRecord(found)]).toEqual([false, true]);
});
