import { expect, test } from 'vitest';

import { startWorld } from '../../../../../tests/storeWorld';
import { Events, TimeSeriesDataCollector } from '../../../../health_data/collectors';
import { TestReport, type TestReportDocument } from '../../TestReport';
import { levelRing } from './levelRing';
import { TestReportPannelModel } from './TestReportPannelModel';
import { TestReportsAdapter } from './TestReportsAdapter';

const REPORTS = /\/reports(\/|$)/;

async function signedIn() {
  const world = await startWorld();
  const { uid, profile } = world.server.addPerson();
  const session = await world.signIn(await world.startApp(), profile.mobile);
  return { ...world, uid, session, reports: world.server.reports };
}

test.each([false, true])('what is read once is read everywhere, and told once; the server is terse: %s', async (isTerse) => {
  const { uid, session, server, reports } = await signedIn();
  server.isTerse = isTerse;
  const { _id } = reports.finishTest(uid);
  const pannel = new TestReportPannelModel({ session });
  await pannel.start();
  const shown = pannel.latestRecord!;
  expect(shown.isNew).toBe(true);

  server.next('PUT', REPORTS, { status: 400 });
  const opened = await pannel.dataAdapter.queryById(_id);
  await opened.markRead();
  expect(opened.isNew).toBe(true);
  await opened.markRead();
  await opened.markRead();
  session.eventStream!.emit(Events.RECORD_UPDATED, { record: opened });
  expect(shown.isNew).toBe(false);
  expect(server.requestsTo('PUT', REPORTS).map(({ body }) => body)).toEqual([
    { read: true, update_time: true },
    { read: true, update_time: true },
  ]);
  pannel.stop();
});

test('a server that repeats little of a report once it is read takes nothing away from it', async () => {
  const { uid, session, server, reports } = await signedIn();
  const { _id, title, created_time } = reports.finishTest(uid);
  const report = await new TestReportsAdapter(session).queryById(_id);
  const { summary } = report;
  server.next('PUT', REPORTS, { json: { properties: { _id } } });
  await report.markRead();
  expect(report.json).toMatchObject({ title, created_time, summary, is_new: false });
});

test('an answer without a list takes no report away, and does not pass for the end of all', async () => {
  const { uid, session, server, reports } = await signedIn();
  reports.finishTest(uid);
  const pannel = new TestReportPannelModel({ session });
  await pannel.start();
  server.next('GET', REPORTS, { withoutLength: true, times: 2 });
  await expect(pannel.collector.collect()).rejects.toThrow();
  expect(pannel.latestRecord).not.toBeNull();
  const list = new TimeSeriesDataCollector(pannel.dataAdapter);
  await expect(list.forward()).rejects.toThrow();
  await list.forward();
  expect(list.records).toHaveLength(1);
  pannel.stop();
});

test('a report of somebody in the family never joins the account’s own', async () => {
  const { uid, session, reports } = await signedIn();
  reports.finishTest(uid, { time: 1_700_000_000 });
  const own = new TimeSeriesDataCollector(new TestReportsAdapter(session));
  const ecgs = new TimeSeriesDataCollector(new TestReportsAdapter(session, { type: 'EcgReport,ECGReport' }));
  const mothers = new TimeSeriesDataCollector(new TestReportsAdapter(session, { otherUid: '7' }));
  await own.forward();
  const announce = (fields: Partial<TestReportDocument>) => {
    const record = new TestReport({ _id: 'x', created_time: 1_800_000_000, ...fields }, { session });
    [own, ecgs, mothers].forEach((collector) => collector.updateRecord(record));
  };
  announce({ _id: 'hers', uid: '7', type: 'EcgReport' });
  announce({ _id: 'mine', uid, type: 'EcgReport' });
  expect([own, ecgs, mothers].map(({ records }) => records.slice(-1).map(({ id }) => id))).toEqual([
    ['mine'],
    ['mine'],
    ['hers'],
  ]);
  expect(own.records).toHaveLength(2);
});

test('a damaged report costs what is damaged', async () => {
  const { uid, session, reports } = await signedIn();
  reports.add(uid, { _id: { a: 1 } as never });
  reports.add(uid, { _id: 'no time', created_time: 'yesterday' as never });
  reports.add(uid, { _id: 'bare', created_time: 1 });
  reports.add(uid, {
    _id: 'odd',
    title: { text: 'x' } as never,
    ver: {},
    summary: { level: 5, level_count: { good: '3', alert: 1 } },
  });
  const collector = new TimeSeriesDataCollector(new TestReportsAdapter(session));
  await collector.forward();
  const [bare, odd] = collector.records;
  expect(bare).toMatchObject({ id: 'bare', ver: 1, summary: {} });
  expect(odd).toMatchObject({ id: 'odd', title: undefined, ver: 1 });
  expect(odd!.countLevels(['good', 'alert'])).toBe(1);
});

test.each([
  {
    ver: 3,
    summary: { level_count: { good: 3, alert: 1 } },
    arcs: [
      [7.2, 90, 0.3],
      [-255.6, -7.2, 1],
    ],
  },
  { ver: 2, summary: { level_count: { good: 4 } }, arcs: [], plain: 1 },
  { ver: 3, summary: {}, arcs: [], plain: 0.1 },
  { summary: { score: 50 }, arcs: [[90, 270, 1]], isLined: true },
  { summary: { score: 0 }, arcs: [], isLined: true },
  { summary: { score: 100 }, arcs: [], plain: 1 },
  { arcs: [], plain: 0.1 },
  { ver: 4, summary: { score: 50 }, arcs: [], plain: 0.1 },
])('the ring of version $ver with $summary', ({ arcs, plain, isLined, ...json }) => {
  const ring = levelRing(new TestReport({ _id: 'x', ...json } as TestReportDocument, { session: null! }));
  expect(ring.arcs.map(({ from, to, opacity }) => [from, to, opacity].map((value) => Number(value.toFixed(3))))).toEqual(arcs);
  expect(ring).toMatchObject({ ...(plain && { plain }), ...(isLined && { isLined }) });
});
