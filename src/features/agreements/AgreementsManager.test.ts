/*
 * Checks when a consent counts and when the pushes start, with a real AgreementsManager, a test
 * server and a stub for the pushes. startManager has to set the server's answer and the stored
 * consent before it builds the manager, whose constructor reads the consent and asks for the
 * version.
 */
import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { Preferences } from '../../ground/storage';
import { AgreementsManager } from './AgreementsManager';

const VERSION = 1_700_000_000;

async function startManager(agreedAt: number, { isServerWell = true } = {}) {
  const { server } = await startWorld();
  server.agreements.version = VERSION;
  if (!isServerWell) server.next('GET', /agreements_info$/, { status: 400 });
  const preferences = await Preferences.createAppPreferences();
  await preferences.clientPreferences.save('agreed_ts', agreedAt);
  const startPushes = vi.fn(async () => {});
  const manager = new AgreementsManager(preferences, { start: startPushes } as never);
  // The constructor has just asked for the version and no answer has been handled yet, so the
  // consent is still undecided.
  expect(manager.agreed).toBeNull();
  return { manager, startPushes };
}

test('consent given in the second of the version counts, and starts the pushes', async () => {
  const { manager, startPushes } = await startManager(VERSION);
  await vi.waitFor(() => expect(startPushes).toHaveBeenCalledOnce());
  expect(manager.agreed).toBe(true);
});

test('a later version asks for consent again', async () => {
  // One second too early: 1,699,999,999 is less than 1,700,000,000.
  const { manager, startPushes } = await startManager(VERSION - 1);
  await vi.waitFor(() => expect(manager.agreed).toBe(false));
  expect(startPushes).not.toHaveBeenCalled();

  manager.agree();
  expect(manager.agreed).toBe(true);
  expect(startPushes).toHaveBeenCalledOnce();
  // Stands for a restart: the consent has to come back from storage, not from the manager's
  // memory.
  const restarted = await Preferences.createAppPreferences();
  expect(restarted.clientPreferences.get<number>('agreed_ts')).toBeGreaterThan(VERSION);
});

test('while the version is not known nobody is asked, and who has agreed before gets pushes', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { manager, startPushes } = await startManager(VERSION, { isServerWell: false });
  // The log tells that the request has failed, so the null below is the outcome and not a moment
  // of waiting.
  await vi.waitFor(() => expect(log).toHaveBeenCalledWith('Failed to check agreements', expect.anything()));
  log.mockRestore();
  expect(manager.agreed).toBeNull();
  await vi.waitFor(() => expect(startPushes).toHaveBeenCalledOnce());
});
