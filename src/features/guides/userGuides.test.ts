/*
 * Checks UserGuideManager against a test server: what a newcomer sees, what a late answer may
 * change, and what unusable answers lead to. Each test starts from a manager whose first load is
 * over.
 */
import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { UserGuideManager } from './UserGuideManager';

const GUIDE = /user_guide$/;

async function newcomer() {
  const world = await startWorld();
  const session = await world.signIn(await world.startApp(), world.server.addPerson().profile.mobile);
  const guides = new UserGuideManager(session);
  // The constructor starts the first load without waiting for it, so the state is polled here.
  await expect.poll(() => guides.state).toBe('finish');
  return { ...world, guides };
}

test('a newcomer has seen nothing, and a guide that was seen stays away, also when an older answer comes late', async () => {
  const { guides, server } = await newcomer();
  expect(guides).toMatchObject({ spectrumClicked: false, journeyClicked: false, talvenuClicked: false });

  // Holds back one answer about the spectrum, so that the load it belongs to is still open when
  // the guide is marked as seen.
  const late = server.next('GET', GUIDE, { hold: true, only: { query: { id: 'spectrum' } } });
  const slow = guides.refresh();
  // The first request came from the constructor, the second is the held one. Waiting for it makes
  // sure that the question was asked before the update.
  await expect.poll(() => server.requestsTo('GET', GUIDE, { query: { id: 'spectrum' } }).length).toBe(2);
  await guides.updateData('spectrum');
  expect(guides.spectrumClicked).toBe(true);
  await guides.refresh();
  late.release();
  await slow;
  expect(guides).toMatchObject({ spectrumClicked: true, journeyClicked: false });
});

test.each([
  { name: 'without a word of it', fault: { fields: { clicked: undefined } } },
  { name: 'with nonsense', fault: { fields: { clicked: { text: 'no' } } } },
  { name: 'of a failure', fault: { status: 400 } },
])('an answer $name keeps the guides away', async ({ fault }) => {
  const { guides, server } = await newcomer();
  // A refresh asks for each category in turn, so the fault has to last for more than one answer.
  server.next('GET', GUIDE, { ...fault, times: Infinity });
  await guides.refresh();
  const { state, journeyClicked, spectrumClicked, journeyJoinedClicked, journey4FirstStart, talvenuClicked } = guides;
  // Failed questions still end in a loaded state, and a loaded category without an answer counts
  // as seen, even those that are false before loading.
  expect([state, journeyClicked, spectrumClicked, journeyJoinedClicked, journey4FirstStart]).toEqual([
    'finish',
    ...Array(4).fill(true),
  ]);
  // This getter has no fallback, so the unknown stays visible.
  expect(talvenuClicked).toBeUndefined();
});
