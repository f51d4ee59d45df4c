import { loadPart } from '../platform/loadPart';
import { PartGoneError } from '../platform/PartGoneError';
import { phone } from '../platform/phone';
import type { UserSpace } from './UserSpace';

export type UserSpaceClass = typeof UserSpace;

/** The stores load with the first account: who only sees the sign-in needs none of them. */
export async function loadUserSpace(): Promise<UserSpaceClass> {
  try {
    return (await loadPart(() => import('./UserSpace'))).UserSpace;
  } catch (error) {
    if (error instanceof PartGoneError) return askToReopen();
    throw error;
  }
}

/** Without the stores there is nothing to go on with. */
function askToReopen() {
  phone.alert.show({
    title: '应用有新版本',
    message: '重新打开后即可继续使用',
    buttons: [{ text: '重新打开', onPress: () => phone.scriptUpdates.restart() }],
  });
  return new Promise<never>(() => {});
}
