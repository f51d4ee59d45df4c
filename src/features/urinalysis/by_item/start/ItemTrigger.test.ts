/*
 * Runs ItemTrigger against a simulated server and phone. The questions and screens around it are
 * replaced by functions that the tests answer or inspect. Whether a test began is judged by the
 * start requests that reached the server.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../../../tests/storeWorld';
import { ItemTrigger } from './ItemTrigger';

const MOBILE = '13900000019';

/** Somebody who is asked whether to start their first test. */
async function atFirstTest() {
  const world = await startWorld();
  const { uid } = world.server.addAccount({ mobile: MOBILE });
  const toilet = world.server.toilets.add({ serialNumber: '0001BBBK0019', owner: uid });
  toilet.pace.millis = 0;
  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  onTestFinished(() => appSpace.userSpace?.exit());
  const { deviceManager, session } = appSpace.userSpace!;
  const device = (await deviceManager.fetchDevices())[0]!;
  const item = device.testItems[0]!;
  const openProgress = vi.fn();
  // Each question leaves its resolver here. A tap gets as far as the question before its first
  // await, so answer can be called right after tap without waiting.
  const answers: ((yes: boolean) => void)[] = [];
  // The newest report reads as 'before' once and as 'after' from then on, so the expected
  // reportBefore also proves that it was read before the start, and not by the tap that was called
  // off.
  const trigger = new ItemTrigger({
    session,
    confirm: () => new Promise((resolve) => answers.push(resolve)),
    isBleMissing: () => false,
    newestReportId: vi.fn().mockReturnValueOnce('before').mockReturnValue('after'),
    showFailure: vi.fn(),
    openProgress,
  });
  const starts = () => world.server.requestsTo('POST', /start_urinalysis_actions$/).map(({ body }) => body);
  // The guide comes up only after the storage has been asked, so this has to wait for it.
  const guideShows = () => vi.waitFor(() => expect(trigger.guide?.modules).toEqual(['urinalysis']));
  return {
    ...world,
    toilet,
    item,
    trigger,
    openProgress,
    starts,
    guideShows,
    tap: () => trigger.trigger(device, item),
    answer: (yes: boolean) => answers.pop()!(yes),
  };
}

test('one way leads to one test, whatever is tapped on it, and also when the phone remembers nothing', async () => {
  const { trigger, tap, answer, guideShows, starts, phone, toilet, item, openProgress } = await atFirstTest();
  const broken = () => Promise.reject(new Error('The storage is broken'));
  Object.assign(phone.keyValueStorage, { get: broken, set: broken });

  const calledOff = tap();
  answer(false);
  await calledOff;
  expect(trigger.step).toBe('idle');

  // The second tap finds the step at 'asking' and returns at once; awaiting it would hang if it
  // put up a question of its own. The third does the same during the guide.
  const started = tap();
  await tap();
  answer(true);
  await guideShows();
  await tap();
  trigger.guide!.close();
  await started;
  expect(starts()).toEqual([
    { dipstick_type: 'toilet_dipstick_v60', report_types: ['BasicUrinalysisReportV3'], box_index: null },
  ]);
  const actionId = toilet.startActions[0]!.start_params.action_id;
  expect(openProgress.mock.calls).toEqual([[{ urineItem: item, actionId, reportBefore: 'before' }]]);
});

test('whoever leaves during the guide to their first test gets none', async () => {
  const { trigger, tap, answer, guideShows, starts } = await atFirstTest();
  // Plays the screen's mounting and leaving. The trigger looks at this only after the guide has
  // closed, so closing it must not send a request.
  const leave = trigger.enter();
  const tapped = tap();
  answer(true);
  await guideShows();
  leave();
  trigger.guide!.close();
  await tapped;
  expect(starts()).toEqual([]);
});
