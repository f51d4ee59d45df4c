import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { TestReportPannelModel } from '../urinalysis/results/reports/TestReportPannelModel';
import { HeadLineManager } from './HeadLineManager';
import { HealthAttentionDataManager } from './HealthAttentionDataManager';
import { SpectrumUpdates } from './SpectrumUpdates';

test('a new report brings the whole spectrum up to date, once, and with the last place', async () => {
  const { server, position, ...world } = await startWorld();
  const person = server.addPerson();
  const session = await world.signIn(await world.startApp(), person.profile.mobile);
  const headLineManager = new HeadLineManager(session, new HealthAttentionDataManager(session));
  await headLineManager.start();
  const reports = new TestReportPannelModel({ session });
  await reports.start();
  const queries = () => server.requestsTo('GET', /spectrum\/data$/).map(({ query }) => query);

  const updates = new SpectrumUpdates({ session, headLineManager });
  await updates.monitorPosition();
  await expect.poll(() => updates.loading).toBe(false);
  const stopFollowing = updates.followReports(reports);
  position.move({ latitude: 31.2, longitude: 121.5 });
  expect(queries()).toHaveLength(2);

  server.reports.finishTest(person.uid);
  await reports.collector.collect();
  await reports.collector.collect();
  await expect.poll(() => updates.loadingSpectrum).toBe(false);
  expect(queries().slice(2)).toEqual([{ category: 'facts,risks,weather', city_location: '31.2,121.5' }]);
  expect(headLineManager.spectrumData.facts).not.toEqual([]);

  stopFollowing();
  updates.followReports(reports)();
  expect(updates.loadingSpectrum).toBe(false);
  updates.stop();
  reports.stop();
});
