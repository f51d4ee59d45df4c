/*
 * Runs the agent on a test phone and server, and checks what is stored, sent and written back. The
 * timers are faked, so each test steps through the start delay of 2000 ms by hand. A new agent
 * together with cleared `BUFFERS` plays a new run of the app, while the phone's storage stays as
 * the last run left it.
 */
import { observable, runInAction } from 'mobx';
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import type { AppSpace } from '../../app/AppSpace';
import { clock } from '../../ground/clock';
import type { AppState } from '../../platform/appLife';
import { installPhone } from '../../platform/phone';
import { _EventsAgent } from './EventsAgent';
import { BUFFERS } from './queue/createSequenceBuffer';

test('what happens during the start follows the setup, and says when it was and who did it', async () => {
  const { server, phone } = await startWorld();
  const onEvent = vi.fn();
  const appLife = { ...phone.appLife, state: 'active' as AppState };
  installPhone({ ...phone, appLife, outsideAnalytics: { ...phone.outsideAnalytics, onEvent } });
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  // Queues that an earlier test left in `BUFFERS` would otherwise be taken over by this agent.
  BUFFERS.clear();
  await phone.keyValueStorage.set('__EventsGenerator/SessionEventGenerator', '{"session":{"id":"last","from":-90,"to":-60}}');

  const appSpace = observable({ userSpace: { uid: '1' } as { uid: string } | null });
  const agent = new _EventsAgent();
  agent.observeAppSpace(appSpace as AppSpace);
  agent.onEvent('before the consent');
  // The second call joins the start of the first, so the setup is told once.
  const started = Promise.all([agent.intialize(), agent.intialize()]);
  // From here `secondsNow` gives floor(5999 / 1000) = 5. The kept session was last seen at -60 s,
  // so it has been away for 5999 + 60 000 = 65 999 ms, beyond its timeout of 20 000.
  vi.spyOn(clock, 'now').mockReturnValue(5999);
  agent.onEvent('join_journey_click', { label: 'sleep' });
  // Events are signed when they happen and not when they are stored, so the click keeps user 1 and
  // the error after it has none.
  runInAction(() => (appSpace.userSpace = null));
  agent.onJSError(new Error('No answer from https://lanqi.example/files?token=secret'));
  await vi.advanceTimersByTimeAsync(1000);
  // The start noted whether the app was in front before its delay, so the new session begins
  // although the app has left by now.
  appLife.state = 'background';
  await vi.advanceTimersByTimeAsync(1000);
  await started;
  void agent.startBackgroundWorks();

  await vi.waitFor(() =>
    expect(server.usageEvents.all).toMatchObject([
      { offset: 1, type: 'app_setup', os: 'android' },
      { offset: 2, type: 'session_end', session_id: 'last' },
      { offset: 3, type: 'session_begin', session_id: expect.not.stringMatching('last') },
      { offset: 4, at: 5, user: '1', name: 'join_journey_click', attributes: { label: 'sleep' }, os: 'android' },
      { offset: 5, at: 5, type: 'error', text: 'Error: No answer from https://lanqi.example/files' },
    ]),
  );
  // Index 4 is the error, at offset 5.
  expect(server.usageEvents.all[4]).not.toHaveProperty('user');
  expect(await phone.keyValueStorage.get('__EventsAgent')).toBe('{"uid":null}');
  expect(onEvent.mock.calls).toEqual([['before the consent'], ['join_journey_click']]);
});

test('it is ready only after its start, and writes nothing more once it is shut down', async () => {
  const { phone } = await startWorld();
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  onTestFinished(() => void vi.useRealTimers());
  BUFFERS.clear();
  const agent = new _EventsAgent();
  const onReady = vi.fn();
  const ready = agent.waitForReady().then(onReady);
  void agent.intialize();
  // Half of the start delay: the agent has consent but cannot keep events yet.
  await vi.advanceTimersByTimeAsync(1000);
  expect(onReady).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  await ready;

  const written = vi.spyOn(phone.keyValueStorage, 'set');
  // Each persist writes two keys, and counting one of them counts the runs.
  const states = () => written.mock.calls.filter(([key]) => key.endsWith('SessionEventGenerator'));
  // The agent persists every 5 seconds, so 7 seconds bring one write.
  await vi.advanceTimersByTimeAsync(7000);
  expect(states()).toHaveLength(1);
  agent.shutdown();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(states()).toHaveLength(1);
});

test('the page at which the app ends is told once, also after short runs', async () => {
  const { server } = await startWorld();
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());

  /** These pages open after so many seconds, and the phone ends the app. */
  async function run(seconds: number, ...pages: string[]) {
    BUFFERS.clear();
    const agent = new _EventsAgent();
    void agent.intialize();
    await vi.advanceTimersByTimeAsync(1000 * seconds);
    pages.forEach((page, place) => {
      if (place) agent.onPageEnd(pages[place - 1]!);
      agent.onPageStart(page);
    });
    // Lets pending promises settle, so that the page is written down before the run ends.
    await vi.advanceTimersByTimeAsync(0);
    // Without its timers this agent never wakes again, and cannot disturb the next run.
    vi.clearAllTimers();
  }
  // 'Home' has ended and is told by this run, while 'Orders' is still open and is only kept.
  await run(8, 'Home', 'Orders');
  // One second is less than the start takes. This 'Home' is not kept, and 'Orders' stays in
  // storage for the next run to tell.
  await run(1, 'Home');
  await run(4, 'Calendar');
  // This run tells 'Calendar', and the one after it must not tell it again.
  await run(4);
  await run(4);
  const told = () => server.usageEvents.all.filter(({ type }) => type === 'page_view').map(({ name }) => name);
  await vi.waitFor(() => expect(told()).toEqual(['Home', 'Orders', 'Calendar']));
});
