/*
 * Follows advice from an entry on a simulated server to the card and back to the feedback that the
 * server receives. The first three tests share startAdvice, which signs a person in, starts
 * RemoteAdvices and returns helpers to write entries and count requests; they stop the instance at
 * their end. The last test needs no server and gives openAdvice plain objects to check its order.
 */
import { expect, test } from 'vitest';

import type { AdviceKind } from '../../../simulator/world/HealthAdvices';
import { startWorld } from '../../../tests/storeWorld';
import type { ChannelsManager } from '../../ground/channels/ChannelsManager';
import { clock } from '../../ground/clock';
import type { Navigation } from '../../navigation/routeTypes';
import type { LocalAdvices } from '../toilets/LocalAdvices';
import type { AdviceCard } from './AdviceCard';
import { openAdvice } from './openAdvice';
import { RemoteAdvices } from './RemoteAdvices';

async function startAdvice() {
  const { server, startApp, signIn } = await startWorld();
  const { uid, profile } = server.addPerson();
  const session = await signIn(await startApp(), profile.mobile);
  const remoteAdvices = new RemoteAdvices({ session });
  remoteAdvices.start();
  // Waits for the socket, as an entry written earlier would send its event before anyone listens.
  await expect.poll(() => server.sockets.at(/user_data_events/).length).toBe(1);
  // Sorted, so the tests do not depend on the order in which the records arrive.
  const titles = () => remoteAdvices.actionSheetAdvices.map(({ title }) => title).sort();
  return {
    ...{ server, uid, remoteAdvices, titles },
    write: (entry: object, kind: AdviceKind = 'drink_water') => server.healthAdvices.write(uid, kind, entry),
    reads: () => server.requestsTo('GET', /result_data_documents$/).length,
    told: () => server.requestsTo('POST', /health_advice_feedbacks$/).map(({ body }) => body),
  };
}

test('advice is read again after each change, at most once a second, and after the line was lost', async () => {
  const { server, uid, remoteAdvices, titles, write, reads } = await startAdvice();
  // The first read comes from connecting, before anything was written.
  await expect.poll(reads).toBe(1);
  write({ title: 'A' });
  write({ title: 'B' });
  await expect.poll(titles).toEqual(['A', 'B']);
  // One read for connecting and one for A and B together: the second event finds the timer already
  // set.
  expect(reads()).toBe(2);
  // Belongs to another category, so the socket handler does not ask for a read.
  server.healthData.addDocument(uid, { category: 'urinalysis', start_time: clock.now() / 1000 });

  // C is written while the line is down and its event is missed; the read after reconnecting has
  // to bring it.
  server.cutLine();
  write({ title: 'C' });
  server.restoreLine();
  await expect.poll(titles).toEqual(['A', 'B', 'C']);
  expect(reads()).toBe(3);
  remoteAdvices.stop();
});

test('what the server sends of an advice can be damaged or meant for others', async () => {
  const { server, uid, remoteAdvices, titles, write } = await startAdvice();
  const start_time = clock.now() / 1000;
  // None of these four yields an advice. Only the first entry of a list is read, so the B behind a
  // damaged A must not show up either.
  for (const entries of [undefined, [], {}, ['A', { title: 'B' }]]) {
    server.healthData.addDocument(uid, { category: 'health_advice', start_time, entries });
  }
  // These five are advices without a card, as no kind matches. The name constructor makes sure
  // that the lookup does not find what every object inherits.
  for (const term_ref of [undefined, 7, 'actions:', 'actions:constructor', 'actions:sleep']) write({ term_ref });
  write({ pannel: 'home' });
  // The prefix is cut by its length of 8, so 12345678wiki still leads to wiki. The other fields
  // have wrong types and are dropped one by one, not the whole advice.
  write({ title: {}, message: null, weight: 'high', content: 5, term_ref: '12345678wiki' });
  await expect.poll(titles).toEqual(['']);
  // Five with an unmatched kind, one for another panel and the damaged one; the four documents
  // above add none.
  expect(remoteAdvices.advices).toHaveLength(7);
  // The damaged content holds no address for the article, so the card has no button action.
  expect(remoteAdvices.actionSheetAdvices[0]).toMatchObject({ message: '', buttonText: '去看看', onPress: undefined });
  remoteAdvices.stop();
});

const done = expect.any(Function);
/**
 * For each kind: its content, the exact arguments of navigate, and when the server is told.
 */
const pages: [AdviceKind, content: object, page: unknown[], tells: 'at once' | 'when done' | 'never'][] = [
  ['wiki', { wiki_uri: 'a?b' }, ['FeaturedContentShow', { title: '健康百科', uri: 'a?b' }], 'at once'],
  ['drink_water', {}, ['Action', { id: 'water', onFinished: done }], 'when done'],
  ['supply_vc', {}, ['Action', { id: 'fruits', onFinished: done }], 'when done'],
  ['do_sports', {}, ['Action', { id: 'sports', onFinished: done }], 'when done'],
  ['risk', {}, ['RiskDetail', {}], 'at once'],
  ['risk_clear', { risk_id: 'glucose' }, ['RiskDetail', { riskId: 'glucose' }], 'at once'],
  ['health_counsel', {}, ['Conversation', { clinicId: 'jovu_main', clinicName: '朔川沐禾诊所' }], 'at once'],
  ['make_urine_plan', {}, ['UrinePlanQuestionaryEnter'], 'never'],
];

test('each kind of advice leads to its page, and the server hears when it is followed', async () => {
  const { server, remoteAdvices, write, told } = await startAdvice();
  const ids = pages.map(([kind, content]) => write({ content }, kind)._id);
  await expect.poll(() => remoteAdvices.advices.length).toBe(pages.length);
  // Refuses the first feedback, that of the wiki card, to show that a failed one disturbs neither
  // the opening nor the cards after it.
  server.next('POST', /health_advice_feedbacks$/, { status: 400 });
  for (const [place, [, , page, tells]] of pages.entries()) {
    const toldBefore = told().length;
    const opened: unknown[][] = [];
    const navigation = { navigate: (...screen: unknown[]) => opened.push(screen) } as unknown as Navigation;
    const card = remoteAdvices.actionSheetAdvices.find(({ id }) => id === ids[place])!;
    card.onPress!({ navigation, ActionSheet: { showActionSheetWithOptions() {} } });
    expect(opened).toEqual([page]);
    // Plays the part of the page, on which the person says that the advice was followed.
    if (tells === 'when done') (opened[0]![1] as { onFinished: () => void }).onFinished();
    if (tells === 'never') continue;
    await expect.poll(() => told().slice(toldBefore)).toEqual([{ doc_id: ids[place], feedback: {} }]);
  }
  // Eight kinds, less make_urine_plan, which sends no feedback.
  expect(told()).toHaveLength(7);
  remoteAdvices.stop();
});

test('the weightier advice comes first, then the newer; without a time it counts as new', () => {
  const card = (id: string, more: Partial<AdviceCard> = {}) => ({ id, ...more }) as AdviceCard;
  // Yesterday, so these times are older than a card without a time, which counts as now.
  const at = (hour: number) => ({ time: clock.dayjs().subtract(1, 'day').hour(hour).valueOf() });
  const cards = [card('10:00', at(10)), card('11:00', at(11)), card('light', { weight: 1 }), card('heavy', { weight: 5 })];
  const sources = {
    channels: { getChannelModel: () => ({ forms: [{}] }) } as unknown as ChannelsManager,
    localAdvices: { currentAdvices: [card('toilet'), card('reader')] } as unknown as LocalAdvices,
    remoteAdvices: { actionSheetAdvices: [...cards, card('closed', { closed: true })] } as unknown as RemoteAdvices,
  };
  const ids = openAdvice(sources).map(({ id }) => id);
  // The closed card is left out. Toilet and reader have neither weight nor time: they stand behind
  // light with its weight of 1, but before the two cards from yesterday.
  expect(ids).toEqual(['heavy', 'questionnaire', 'light', 'toilet', 'reader', '11:00', '10:00']);
  expect(openAdvice(sources, { withNewJourney: true })[1]?.id).toBe('new_journey');
});
