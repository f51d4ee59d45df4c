import { runInAction } from 'mobx';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { followAppLinks, followUserLinks } from './openLinks';

const GAME = 'kyvapp://app/navigation?route=PlantGame';

// Time passes only while a test waits.
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

/** Two accounts with their tabs open, "2" in front; questions are answered with the button of that text. */
async function twoAccounts(answer = '确认') {
  const { server, startApp, signIn, phone } = await startWorld();
  const appSpace = await startApp();
  for (const uid of ['1', '2']) {
    const { profile } = server.addAccount({ uid, mobile: `1390000000${uid}`, name: `账号${uid}` });
    await appSpace.joinUserSpace(await signIn(appSpace, profile.mobile));
  }
  await vi.waitFor(() => expect(appSpace.userSpaces.map(({ userName }) => userName)).toEqual(['账号2', '账号1']));

  const questions: (string | undefined)[] = [];
  phone.alert.show = ({ title, buttons }) => {
    questions.push(title);
    buttons.find(({ text }) => text === answer)?.onPress?.();
  };
  const open = { '1': vi.fn(), '2': vi.fn() };
  followAppLinks(appSpace);
  followUserLinks(appSpace, '1', { navigate: open[1] });
  followUserLinks(appSpace, '2', { navigate: open[2] });
  const receive = (link: string) => runInAction(() => (appSpace.openLink = link));
  return { appSpace, questions, open, receive };
}

test('a link opens once, however many screens wait for it', async () => {
  const { appSpace, open, questions, receive } = await twoAccounts();
  followUserLinks(appSpace, '2', { navigate: open[2] });
  receive(`${GAME}&spec_uid=2&route_params=${encodeURIComponent('{"id":1}')}`);
  await vi.advanceTimersByTimeAsync(1000);
  expect(open[2].mock.calls).toEqual([['PlantGame', { id: 1 }]]);
  expect(open[1]).not.toHaveBeenCalled();
  expect(questions).toEqual([]);
});

test('two links for another account each ask', async () => {
  const { open, questions, receive } = await twoAccounts();
  receive(`${GAME}&spec_uid=1`);
  receive('kyvapp://app/navigation?route=Orders&spec_uid=1');
  await vi.advanceTimersByTimeAsync(1000);
  expect(open[1]).toHaveBeenCalledTimes(2);
  expect(questions).toEqual(Array(2).fill('确认切换当前账号至“账号1”？'));
});

test('a link that was refused waits until its account is shown', async () => {
  const { appSpace, open, receive } = await twoAccounts('取消');
  receive(`${GAME}&spec_uid=1`);
  await vi.advanceTimersByTimeAsync(2000);
  expect(appSpace.userSpace?.uid).toBe('2');
  expect(open[1]).not.toHaveBeenCalled();
  appSpace.switchUserSpace('1');
  await vi.advanceTimersByTimeAsync(1000);
  expect(open[1]).toHaveBeenCalledWith('PlantGame', {});
});

test('a link whose account is left as it opens waits until that account is shown again', async () => {
  const { appSpace, open, receive } = await twoAccounts();
  receive(GAME);
  appSpace.switchUserSpace('1');
  await vi.advanceTimersByTimeAsync(1000);
  expect(open[2]).not.toHaveBeenCalled();
  appSpace.switchUserSpace('2');
  await vi.advanceTimersByTimeAsync(1000);
  expect(open[2].mock.calls).toEqual([['PlantGame', {}]]);
});
