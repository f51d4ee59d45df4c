import type { Account } from '../simulator/world/Accounts';
import { AccountStorage, AppPreferenceKeys, Preferences, UserPreferenceKeys } from '../src/ground/storage';
import { files } from '../src/platform/browser/files';
import { keyValueStorage } from '../src/platform/browser/keyValueStorage';
import { secrets } from '../src/platform/browser/secrets';
import { installPhone, type Phone } from '../src/platform/phone';

/** Runs in the browser while the app is closed: leaves there what a sign-in leaves. The first account is the current one. */
export async function keepAccounts(accounts: Pick<Account, 'uid' | 'token' | 'profile'>[]) {
  installPhone({ files, keyValueStorage, secrets } as Phone);
  for (const { uid, token, profile } of accounts) {
    const storage = await AccountStorage.open(uid);
    await storage.preferences.setItem(UserPreferenceKeys.SESSION, { uid });
    await storage.preferences.setItem(UserPreferenceKeys.USER_PROFILE, profile);
    await storage.keepToken(token);
  }
  const uids = accounts.map(({ uid }) => uid);
  await (await Preferences.createAppPreferences()).setItem(AppPreferenceKeys.APP_STATE, { uid: uids[0], uids });
}
