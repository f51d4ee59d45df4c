import { Session } from '../ground/session';
import { AccountStorage, AppPreferenceKeys, type Preferences } from '../ground/storage';
import type { AppContextRecord, SavedAppState } from './AppSpace';

/** Who was signed in at the end of the last run. What the phone keeps of anybody else is deleted. */
export async function readAppState(preferences: Preferences, onPhone: string[]) {
  const { uid, uids } = preferences.getItem<Partial<SavedAppState>>(AppPreferenceKeys.APP_STATE, {});
  // Without a sound list everybody on the phone stays signed in.
  if (!Array.isArray(uids)) return { uid, uids: onPhone };

  // The app was closed in the middle of a sign-in or a sign-out.
  const left = onPhone.filter((other) => !uids.includes(other));
  await Promise.all(left.map(deleteData));
  return { uid, uids: uids.filter(Boolean) };
}

async function deleteData(uid: string) {
  try {
    await (await AccountStorage.open(uid)).destroy();
  } catch (error) {
    console.error(`The next start tries again to delete the data of uid: ${uid}`, error);
  }
}

/** The state in memory is right also when it cannot be written, so the app goes on. */
export async function saveAppState(
  preferences: Preferences,
  current: { uid: string } | null | undefined,
  all: { uid: string }[],
) {
  const state: SavedAppState = { uid: current?.uid ?? null, uids: all.map(({ uid }) => uid) };
  await preferences
    .setItem(AppPreferenceKeys.APP_STATE, state)
    .catch((error: unknown) => console.error('Failed to save the app state', error));
}

/**
 * Asks the server about all accounts at once, while their screens load. Only one that it declares invalid is deleted from
 * the phone.
 */
export async function restoreSessions(uids: string[], appContext: AppContextRecord, loading: Promise<unknown>) {
  const sessions = await Promise.all(uids.map((uid) => restoreSession(uid, appContext, loading)));
  return sessions.filter((restored) => restored !== null);
}

/** `isValid` tells what the server says in the end, which can be long after the start. */
async function restoreSession(uid: string, appContext: AppContextRecord, loading: Promise<unknown>) {
  try {
    const session = await Session.local(uid, { appContext });
    const isValid = session.validate();
    if (await Promise.race([isValid, loading.then(() => true)])) return { session, isValid };
    await session.destroy();
  } catch (error) {
    console.error(`Failed to load session for uid: ${uid}`, error);
  }
  return null;
}
