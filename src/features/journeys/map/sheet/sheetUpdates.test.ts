/*
 * Runs SheetUpdates against the test world and compares the spectrum queries that reach the
 * server. It goes through the whole course: nothing is asked before the position is monitored,
 * then come the first queries, then one more for a finished test, and none for a collection that
 * brings nothing new.
 */
import { expect, test } from 'vitest';

import { startWorld } from '../../../../../tests/storeWorld';
import { HeadLineManager } from '../../../spectrum/HeadLineManager';
import { HealthAttentionDataManager } from '../../../spectrum/HealthAttentionDataManager';
import { TestReportPannelModel } from '../../../urinalysis/results/reports/TestReportPannelModel';
import { SheetUpdates } from './SheetUpdates';

const place = { city_location: '39.9,116.3' };
const forPlace = { category: 'facts,risks,weather', ...place };

// Each row gives the state of the position, the queries expected before the one for the reports,
// and the place that the later queries carry.
test.each([
  ['known', [forPlace], place],
  ['lost', [], {}],
] as const)('while the place of the phone is %s, each new report is asked about once', async (state, first, where) => {
  const { server, position, ...world } = await startWorld();
  position.state = state;
  const person = server.addPerson();
  const session = await world.signIn(await world.startApp(), person.profile.mobile);
  const headLineManager = new HeadLineManager(session, new HealthAttentionDataManager(session));
  await headLineManager.start();
  const reports = new TestReportPannelModel({ session });
  await reports.start();
  // The first request to this path is left out of the comparison.
  const queries = () =>
    server
      .requestsTo('GET', /spectrum\/data$/)
      .slice(1)
      .map(({ query }) => query);

  const updates = new SheetUpdates({ session, headLineManager });
  const stopFollowing = updates.followReports(reports);
  expect(queries()).toEqual([]);
  await updates.monitorPosition();
  const forReport = { category: 'facts,risks', ...where };
  await expect.poll(queries).toEqual([...first, forReport]);

  server.reports.finishTest(person.uid);
  await reports.collector.collect();
  await expect.poll(queries).toEqual([...first, forReport, forReport]);
  // The earlier request has to be over first, or its loading would be mistaken for a new one
  // below.
  await expect.poll(() => updates.loadingSpectrum).toBe(false);
  await reports.collector.collect();
  expect(updates.loadingSpectrum).toBe(false);
  stopFollowing();
  updates.stop();
  reports.stop();
});
