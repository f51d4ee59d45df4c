import { loadPart } from '../platform/loadPart';
import { PartGoneError } from '../platform/PartGoneError';
import { phone } from '../platform/phone';

/** What only accounts need loads with the first one, so that it costs the sign-in nothing. */
export async function loadForAccount<Part>(load: () => Promise<Part>) {
  try {
    return await loadPart(load);
  } catch (error) {
    if (error instanceof PartGoneError) return askToReopen();
    throw error;
  }
}

/** No account can show any more. */
function askToReopen() {
  phone.alert.show({
    title: '应用有新版本',
    message: '重新打开后即可继续使用',
    buttons: [{ text: '重新打开', onPress: () => phone.scriptUpdates.restart() }],
  });
  return new Promise<never>(() => {});
}
