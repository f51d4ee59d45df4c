/*
 * Runs the JourneyManager with a real session and Feedbacks against the simulated server of
 * startWorld. Each test first calls traveller, which returns once the first refresh is through and
 * the socket for news is open. Tests then send commands or change the server's records, and
 * compare what the manager shows with the requests that the server got. News lead to a refresh
 * only after a delay, so many expectations poll.
 */
import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { clock } from '../../ground/clock';
import { Feedbacks } from '../calendar/Feedbacks';
import { JourneyManager } from './JourneyManager';

/**
 * The $ in both patterns keeps journeys_plan and journeys_reports out of the counts, and the path
 * before it tells the catalogue from the list of one person.
 */
const ALL = /health_center\/journeys$/;
const JOINED = /users\/\w+\/journeys$/;
const RESEARCH = 'researchOnHeartFailure';

async function traveller() {
  const { server, startApp, signIn } = await startWorld();
  const { uid, profile } = server.addPerson();
  const session = await signIn(await startApp(), profile.mobile);
  const journeys = new JourneyManager(session, new Feedbacks(session));
  journeys.start();
  await expect.poll(() => journeys.state).toBe('running');
  // News that a test sets off before the socket is open would reach nobody.
  await expect.poll(() => server.sockets.at(/journey_data_events/).length).toBe(1);
  // Looks anew at each call, so it gives the body of the newest command at that moment.
  const sent = () => server.requestsTo('POST', /feedbacks$/).at(-1)!.body;
  return { server, uid, journeys, sent };
}

test('a journey that was joined shows as running once the server has told, and can be left again', async () => {
  const { server, uid, journeys, sent } = await traveller();
  // A journey without an entry in JOURNEY_TYPE. It must stay out of the lists, yet count for isOn.
  server.journeys.of(uid).push({ id: 'unknown', state: 'running', startDate: clock.today });
  expect(journeys.journeyList.map(({ id }) => id)).toEqual([RESEARCH, 'default']);

  await journeys.journeyAction({ cmd: 'join_journey', journeyId: RESEARCH, start_date: clock.today });
  // The server has the command, but only a refresh turns this to "running".
  expect(journeys.actionState).toBe('loading');
  expect(sent()).toEqual({
    target: `journey:${RESEARCH}:${uid}`,
    content: { cmd: 'join_journey', settings: { start_date: clock.today } },
  });
  await expect.poll(() => journeys.isInResearch).toBe(true);
  expect(journeys.actionState).toBe('running');
  expect(journeys.joinedJourneyList).toHaveLength(1);
  expect(journeys.selectJourneyList.map(({ id }) => id)).toEqual(['default']);
  // isOn finds this one in the unfiltered list, so carryOut returns without sending, and the
  // newest command is still the one before.
  await journeys.carryOut({ cmd: 'join_journey', journeyId: 'unknown' });
  expect(sent().target).toContain(RESEARCH);

  await journeys.journeyAction({ cmd: 'quit_journey', journeyId: RESEARCH });
  await expect.poll(() => journeys.joinedJourneyList).toEqual([]);
  expect(server.calendar.of(uid)).toEqual([]);
  journeys.stop();
});

test('a journey takes in what was planned already, and leaves that behind', async () => {
  const { server, uid, journeys } = await traveller();
  const water = server.calendar.plan(uid, 'drink_water_2000');
  await journeys.carryOut({ cmd: 'join_journey', journeyId: 'default' });
  // Plans load only once somebody asks. From then on each refresh loads them too, which is why the
  // actions are gone after quitting without a second call.
  await journeys.loadOverview();
  expect(journeys.getModel('default').actions.filter(({ type }) => type === water.type)).toMatchObject([{ id: water.id }]);
  await journeys.carryOut({ cmd: 'quit_journey', journeyId: 'default' });
  expect(server.calendar.of(uid)).toEqual([water]);
  expect(journeys.getModel('default').actions).toEqual([]);
  journeys.stop();
});

test('nobody who is on a journey is offered it again, or begins it anew, before the list of these is there', async () => {
  const { server, uid, journeys: earlier } = await traveller();
  earlier.stop();
  server.journeys.join(uid, RESEARCH, '2024-03-03');
  const fault = server.next('GET', JOINED, { status: 400, times: Infinity });
  const journeys = new JourneyManager(earlier.session, earlier.feedBack);
  // The catalogue itself has come with its two journeys. catalogueState still says "failed",
  // because it speaks for the joined list as long as that has no value.
  await expect.poll(() => [journeys.journeyList.length, journeys.catalogueState]).toEqual([2, 'failed']);
  expect(journeys.researchJourney).toBeUndefined();
  const join = () => journeys.carryOut({ cmd: 'join_journey', journeyId: RESEARCH });
  // Fails while loading the joined list, before a command goes out. After the release the same
  // call finds the person on the journey and returns, so no POST is seen at all.
  await expect(join()).rejects.toThrow();
  fault.release();
  await join();
  expect(server.requestsTo('POST', /feedbacks$/)).toEqual([]);
  expect(journeys.isInResearch).toBe(true);
});

test('a command that was refused has failed, one whose answer got lost has not', async () => {
  const { server, journeys } = await traveller();
  const join = () => journeys.journeyAction({ cmd: 'join_journey', journeyId: RESEARCH });
  server.next('POST', /feedbacks$/, { status: 400 });
  await join();
  expect(journeys.actionState).toBe('failed');

  server.next('POST', /feedbacks$/, { withoutLength: true });
  await join();
  expect(journeys.actionState).not.toBe('failed');
  // One for each join: the command whose answer got lost was not sent again.
  expect(server.requestsTo('POST', /feedbacks$/)).toHaveLength(2);
  journeys.stop();
});

test('a command that fails in passing does not make another one look so', async () => {
  const { server, uid, journeys } = await traveller();
  server.next('POST', /feedbacks$/, { status: 400, only: { body: { target: `action:${uid}` } } });
  server.next('POST', /feedbacks$/, { delay: 500, only: { body: { target: `journey:${RESEARCH}:${uid}` } } });
  const passing = journeys.journeyAction({ cmd: 'update_action', actionId: 'walk' });
  const join = journeys.journeyAction({ cmd: 'join_journey', journeyId: RESEARCH });
  // Compares what each call returned, since actionState is shared by both commands.
  expect([await passing, await join]).toEqual([false, true]);
  journeys.stop();
});

test('what one list lacks, the other still shows, and the next news bring it', async () => {
  const { server, uid, journeys } = await traveller();
  server.next('GET', ALL, { status: 400 });
  server.journeys.join(uid, 'default');
  await expect.poll(() => journeys.state).toBe('failed');
  // Needs a poll of its own: the refresh fails as soon as the catalogue does, when the joined list
  // may still be on its way.
  await expect.poll(() => journeys.joiningJourneyList).toHaveLength(1);
  expect(journeys.journeyList).toHaveLength(2);
  expect(server.requestsTo('GET', JOINED)).toHaveLength(2);
  journeys.stop();
});

test('a refresh that fails late says nothing about a newer one', async () => {
  const { server, journeys } = await traveller();
  const late = server.next('GET', ALL, { status: 400, hold: true });
  const slow = journeys.refresh();
  // The first request came from the constructor, the second is the one held back.
  await expect.poll(() => server.requestsTo('GET', ALL).length).toBe(2);
  await journeys.refresh();
  late.release();
  await slow;
  expect(journeys.state).toBe('running');
  journeys.stop();
});

test('plans and reports are asked for by whoever looks, follow the news from then on, and never go back', async () => {
  const { server, uid, journeys } = await traveller();
  const PLANS = /journeys_plan$/;
  const progress = () => journeys.journeyPlans.plan?.[0]?.actions?.map(({ progress }) => progress);
  server.journeys.join(uid, 'default');
  // The server's own record, so a change to it below changes what the server answers.
  const water = server.calendar.of(uid).find(({ type }) => type === 'drink_water_2000')!;
  await expect.poll(() => journeys.isOn('default')).toBe(true);
  // Joining has brought news and a refresh, but nobody has looked at the plans yet.
  expect(server.requestsTo('GET', PLANS)).toEqual([]);

  server.next('GET', PLANS, { status: 400 });
  await journeys.loadOverview();
  expect(journeys.overviewState).toBe('failed');
  const late = server.next('GET', PLANS, { hold: true });
  const slow = journeys.loadOverview();
  // The one that failed and the one held back. The news below cause a third, which overtakes the
  // second.
  await expect.poll(() => server.requestsTo('GET', PLANS).length).toBe(2);
  water.progress = 500;
  server.calendar.announce(uid);
  await expect.poll(progress).toContain(500);
  await expect.poll(() => journeys.journeyReports).toHaveLength(1);
  // Not announced, so no new load follows. The held answer belongs to an older load and must not
  // replace the 500 already shown.
  water.progress = 0;
  late.release();
  await slow;
  expect(progress()).toContain(500);

  // Holds for a single reading of the clock, which is all that journeyReports does. The reports
  // then bear another date than today.
  vi.spyOn(clock, 'today', 'get').mockReturnValueOnce('2099-01-01');
  expect(journeys.journeyReports).toEqual([]);
  journeys.stop();
});

// Without progress, 1 is sent. A progress of 0 and an empty result are both left out, which leaves
// empty settings for the action. Without an actionId there are no settings at all.
test.each([
  [{ actionId: 'walk' }, { walk: { progress: 1 } }],
  [{ actionId: 'walk', progress: 0, result: {} }, { walk: {} }],
  [{ actionId: 'walk', progress: 7, result: { mood: 'happly' } }, { walk: { progress: 7, result: { mood: 'happly' } } }],
  [{}, undefined],
])('of an action %j it sends %j', async (command, settings) => {
  const { uid, journeys, sent } = await traveller();
  await journeys.journeyAction({ cmd: 'update_action', ...command });
  expect(sent()).toEqual({ target: `action:${uid}`, content: { cmd: 'update_action', ...(settings && { settings }) } });
  journeys.stop();
});

test('with a server that closes no command, joining and leaving are done when the journeys show it', async () => {
  const { server, uid, journeys } = await traveller();
  server.isTerse = true;
  await journeys.carryOut({ cmd: 'join_journey', journeyId: RESEARCH });
  expect(journeys.isInResearch).toBe(true);
  await journeys.carryOut({ cmd: 'quit_journey', journeyId: RESEARCH });
  expect(journeys.joinedJourneyList).toEqual([]);
  // One that is over need not leave the list.
  server.journeys.of(uid).push({ id: 'default', state: 'finished', startDate: clock.today });
  // Keeps the finished journey in the list. listsShow then answers undefined, neither yes nor no,
  // and carryOut must complete all the same.
  vi.spyOn(server.journeys, 'end').mockImplementation(() => {});
  await journeys.carryOut({ cmd: 'finish_journey', journeyId: 'default' });
  await journeys.loadOverview();
  expect(journeys.overviewState).toBe('loaded');
  journeys.stop();
});
