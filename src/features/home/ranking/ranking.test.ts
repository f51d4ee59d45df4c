/*
 * Checks the ranking collector against the simulated server: what it asks for and in which order
 * it keeps the answer, which events make it load again, and how it goes on after failures. The
 * first two tests run through the real adapter. The last one puts a failing query in its place and
 * moves a fake clock.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { rounded } from '../../../ground/rounded';
import { Events, LatestDataCollector } from '../../../health_data/collectors';
import { TestReportsAdapter } from '../../urinalysis/results/reports/TestReportsAdapter';
import { RankingDataAdapter } from './RankingDataAdapter';
import { RankingDataCollector } from './RankingDataCollector';

// Fake timers left behind would stop the waiting in whatever test runs next.
afterEach(() => void vi.useRealTimers());

/**
 * Gives a signed-in person with two rankings, the older one first, and a collector that has not
 * started yet.
 */
async function rankedPerson() {
  const { server, startApp, signIn } = await startWorld();
  const { uid, profile } = server.addPerson();
  const now = Math.floor(Date.now() / 1000);
  server.rankings
    .of(uid)
    .push({ score: 70, score_time: now - 200, beated_pct: 20.2 }, { score: 80, score_time: now - 100, beated_pct: 33.4 });
  const session = await signIn(await startApp(), profile.mobile);
  const requests = () => server.requestsTo('GET', /rankings/);
  return {
    server,
    uid,
    session,
    requests,
    collector: new RankingDataCollector(new RankingDataAdapter(session, 'basic_urinalysis')),
  };
}

test('the newest seven rankings come oldest first, as people read them', async () => {
  const { collector, requests } = await rankedPerson();
  await collector.start();
  // No start or end is sent, so the limit alone decides how much comes back.
  expect(requests().map(({ query }) => query)).toEqual([{ reverse: 'true', limit: '7' }]);
  const [before, latest] = collector.records.map(({ beatedPct }) => beatedPct);
  // Leads of 20.2 and 33.4 become 60.1 and 66.7. Their difference is rounded as on the page, since
  // plain subtraction need not give exactly 6.6.
  expect([before, latest, rounded(latest! - before!, 1)]).toEqual([60.1, 66.7, 6.6]);
  collector.destroy();
});

test('a new test report brings the new ranking, other news do not', async () => {
  const { collector, session, requests, server, uid } = await rankedPerson();
  await collector.start();
  const latest = new LatestDataCollector(new TestReportsAdapter(session));
  await latest.collect();
  // At least a second ahead, so that the report is surely newer than the load that has just ended.
  const time = Math.ceil(Date.now() / 1000) + 1;
  server.reports.finishTest(uid, { time });
  await latest.collect();
  await expect.poll(() => collector.records.length).toBe(3);

  // The first event lacks a sender, and the second carries something that is no TestReport,
  // however new. Neither may cause a request.
  session.eventStream?.emit(Events.RECORD_UPDATED, { record: latest.latestRecord });
  session.eventStream?.emit(Events.RECORD_UPDATED, { record: { id: 'x', at: Infinity }, sender: latest });
  collector.destroy();
  server.reports.finishTest(uid, { time: time + 5 });
  await latest.collect();
  // One request from the start and one from the first finished test. The report finished after
  // destroy adds none.
  expect(requests()).toHaveLength(2);
});

test('without an answer it tries again every ten seconds, until nobody looks any more', async () => {
  const { session } = await rankedPerson();
  // Switched on after signing in, so that the simulated server has been reached with real timers.
  vi.useFakeTimers();
  const query = vi.fn(async () => Promise.reject(new Error('No line')));
  const collector = new RankingDataCollector({ session, query });
  void collector.start();
  await vi.advanceTimersByTimeAsync(25_000);
  // The attempts fall at 0, 10 and 20 seconds.
  expect(query).toHaveBeenCalledTimes(3);
  collector.destroy();
  // Long enough for the pending pause to end at 30 seconds, where the loop must notice that it was
  // destroyed.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(query).toHaveBeenCalledTimes(3);
});
