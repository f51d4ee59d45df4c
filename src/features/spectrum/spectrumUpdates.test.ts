/*
 * Follows one person through a sign-in, a loaded spectrum and loaded reports, then lets
 * SpectrumUpdates follow both the reports and the phone's place. What it does is judged by the
 * questions that reach the test server, each written as its query values joined with a space. The
 * list grows from step to step, so a question too many shows as well as one that is missing.
 */
import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { TestReportPannelModel } from '../urinalysis/results/reports/TestReportPannelModel';
import { HeadLineManager } from './HeadLineManager';
import { HealthAttentionDataManager } from './HealthAttentionDataManager';
import { SpectrumUpdates } from './SpectrumUpdates';

test('every report there is brings the whole spectrum up to date, once, and with the last place', async () => {
  const { server, position, ...world } = await startWorld();
  const person = server.addPerson();
  server.reports.finishTest(person.uid, { time: Date.now() / 1000 - 3600 });
  const session = await world.signIn(await world.startApp(), person.profile.mobile);
  const headLineManager = new HeadLineManager(session, new HealthAttentionDataManager(session));
  await headLineManager.start();
  const reports = new TestReportPannelModel({ session });
  await reports.start();
  await expect.poll(() => reports.latestRecord).toBeTruthy();
  const asked = () => server.requestsTo('GET', /spectrum\/data$/).map(({ query }) => Object.values(query).join(' '));

  // The reports are there before the phone has said where it is.
  const updates = new SpectrumUpdates({ session, headLineManager });
  const stopFollowing = updates.followReports(reports);
  await updates.monitorPosition();
  // The first comes from headLineManager.start(), when no place is known yet; the other two come
  // once the phone has given one.
  const first = ['facts,risks,weather', '39.9,116.3 weather', '39.9,116.3 facts,risks,weather'];
  await expect.poll(asked).toEqual(first);
  await expect.poll(() => updates.loadingSpectrum).toBe(false);

  position.move({ latitude: 31.2, longitude: 121.5 });
  server.reports.finishTest(person.uid);
  // The second collect must add no question: one request covers both the move and the new test.
  await reports.collector.collect();
  await reports.collector.collect();
  await expect.poll(() => updates.loadingSpectrum).toBe(false);
  expect(asked()).toEqual([...first, '31.2,121.5 facts,risks,weather']);

  stopFollowing();
  updates.followReports(reports)();
  expect(updates.loadingSpectrum).toBe(false);
  updates.stop();
  reports.stop();
});
