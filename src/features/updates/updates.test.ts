/*
 * Tests version parsing, comparison, size texts, the prompt at the start and the whole update
 * check against a simulated server. The prompt test publishes one version after another and passes
 * the check's answer on to the decision. The later tests use `updating`, which replaces the
 * phone's installer and alert, so that a scripted list of download reports drives an
 * `UpdateChecker` while questions, progress and errors are collected. The reports are used up in
 * order.
 */
import { autorun } from 'mobx';
import { expect, test, vi } from 'vitest';

import type { Fault } from '../../../simulator/server/Faults';
import { startWorld } from '../../../tests/storeWorld';
import type { DownloadState, Installer } from '../../platform/installer';
import { installPhone } from '../../platform/phone';
import { checkAppVersion, shouldPromptUpdate } from './checkAppVersion';
import { formatBytes } from './formatBytes';
import { STATUS, UpdateChecker } from './UpdateChecker';
import { compareVersions, parseVersion } from './versions';

const latest = (version: string) => ({ version, note: '', url: 'http://download' });

test.each([
  ['2.3', [2, 3, 0, 0]],
  ['2.', [2, 0, 0, 0]],
  ['2.3.4.5', [2, 3, 4, 5]],
  ['2', null],
  ['2.3.4.5.6', null],
  ['2.3.4-beta', null],
  ['v2.3', null],
])('the version %s reads as %j', (text, numbers) => expect(parseVersion(text)).toEqual(numbers));

test('versions are compared as numbers, and one that is missing is the oldest', () => {
  expect(compareVersions('2.10.0', '2.9.9')).toBe(1);
  expect(compareVersions('2.3.1', '2.3.1.0')).toBe(0);
  // The result is the first difference, not just a sign: the third numbers give 1 - 4 = -3.
  expect(compareVersions('2.3.1', '2.3.4')).toBe(-3);
  expect([compareVersions('', '2.3'), compareVersions('2.3', null), compareVersions()]).toEqual([-1, 1, 0]);
  expect(() => compareVersions('2.3.x', '2.3.1')).toThrow('Invalid version.');
});

test('sizes', () => {
  // Each limit belongs to the smaller unit: 1024 is still written in B, and 1025 / 1024 rounds to
  // 1.00KB.
  const sizes = [1024, 1025, 1048576, 1048577, 4194304].map(formatBytes);
  expect(sizes).toEqual(['1024.00B', '1.00KB', '1024.00KB', '1.00MB', '4.00MB']);
});

test('at the start the app tells of an even step, of any larger one, and not of one that the person skipped', async () => {
  const { server, startApp } = await startWorld();
  const appSpace = await startApp();
  async function prompts(version: string) {
    server.versions.published = [latest(version)];
    return shouldPromptUpdate(await checkAppVersion(), appSpace);
  }
  expect(await prompts('2.3.1')).toBe(false);
  expect(await prompts('2.3.2')).toBe(true);
  // The third number is odd and the first two match the installed ones, so this newer version is
  // passed over.
  expect(await prompts('2.3.3')).toBe(false);
  // The fourth number plays no part in the decision: the third is 4, which is even.
  expect(await prompts('2.3.4.1')).toBe(true);
  expect(await prompts('2.4.1')).toBe(true);
  // An even third number and another second number would both allow a prompt, so only its being
  // older keeps this one quiet.
  expect(await prompts('2.2.8')).toBe(false);

  // A skip holds for exactly this version; 2.3.4 is asked about again.
  await appSpace.kvStore.setItem('skippedVersion', '2.3.2');
  expect(await prompts('2.3.2')).toBe(false);
  expect(await prompts('2.3.4')).toBe(true);
});

/** A person who says yes to everything, and a download that reports these states and ends with that version. */
async function updating(fetched: string, ...reports: (Partial<DownloadState> | null | Error)[]) {
  const { server, phone } = await startWorld();
  server.versions.published = [latest('2.4.0')];
  const questions: string[] = [];
  let isFetched = false;
  const installer: Installer = {
    download: async () => 1,
    isApkDownloaded: async (version) => isFetched && version === fetched,
    async getDownloadStatus() {
      const report = reports.shift();
      if (report instanceof Error) throw report;
      // Only a last report of status 8 makes the installer count as present, and then only under
      // the version `fetched`.
      isFetched = report?.status === 8;
      // A report need name only what matters to its test. Once the list is empty the answer is
      // null, which reads as a download that is gone.
      return report ? { status: 2, totalBytes: 200, receivedBytes: 0, ...report } : null;
    },
    install: async () => {},
  };
  installPhone({
    ...phone,
    installer,
    alert: {
      show({ title = '', buttons }) {
        questions.push(title);
        // The last button is taken as the yes, and it is pressed before `show` returns.
        buttons.at(-1)?.onPress?.();
      },
    },
  });
  const checker = new UpdateChecker();
  const progress: number[] = [];
  autorun(() => progress.push(checker.downloadProgress));
  const onError = vi.fn();
  return { server, phone, checker, progress, questions, onError, check: () => checker.checkForUpdate(onError) };
}

test('an installer is fetched and offered; the progress only rises, and a status that cannot be read is asked again', async () => {
  const { checker, progress, questions, onError, check } = await updating(
    '2.4.0',
    { receivedBytes: 50 },
    new Error('busy'),
    { receivedBytes: 40 },
    { totalBytes: 0 },
    { status: 8 },
  );
  // This sets the progress to 100, so the test also proves that a new check starts again from 0.
  checker.updateDownloadStatus({ totalBytes: 1, receivedBytes: 1 }); // left by an earlier download
  const checking = check();
  await check(); // a second tap
  await checking;
  expect(questions).toEqual(['检测到版本更新', '已下载安装包']);
  // 50 of 200 bytes give 25. The later 40 bytes would give 20 and are not shown, nor does a total
  // of 0 change the number. The last 0 comes with the end of the check.
  expect(progress).toEqual([0, 100, 0, 25, 0]);
  expect(checker.status).toBe(STATUS.NONE);
  expect(onError).not.toHaveBeenCalled();
});

test.each([
  ['has failed', { status: 16 }],
  ['is gone', null],
  ['is no installer of that version', { status: 8 }],
])('a download that %s ends the check, and another can begin', async (_, end) => {
  // The published version is 2.4.0, so an installer fetched as 2.3.9 is not accepted even when its
  // download has finished.
  const { checker, questions, onError, check } = await updating('2.3.9', { receivedBytes: 100 }, end);
  await check();
  expect(questions).toEqual(['检测到版本更新']);
  expect(onError).toHaveBeenCalledOnce();
  expect(checker.status).toBe(STATUS.NONE);
});

test.each<Fault>([{ cut: true }, { status: 503 }, { webPage: true }, { json: { login: 'http://hotel' } }])(
  'without the versions nobody is told that theirs is the newest, but a script package is still offered: %j',
  async (fault) => {
    const { server, phone, checker, questions, onError, check } = await updating('2.4.0');
    server.next('GET', /versions$/, { ...fault, times: 2 });
    await check();
    expect(onError).toHaveBeenCalledOnce();
    expect(checker.status).toBe(STATUS.NONE);

    vi.spyOn(phone.scriptUpdates, 'isPending').mockResolvedValueOnce(true);
    await check();
    expect(questions).toEqual(['已完成更新包下载']);
    // Still the one call from the first check: with a script package pending, the second check
    // asks its question and reports no error.
    expect(onError).toHaveBeenCalledOnce();
  },
);
