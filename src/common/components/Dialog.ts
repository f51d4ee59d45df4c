import { onDismissal } from '../../platform/overlays';
import { phone } from '../../platform/phone';

interface DialogTexts {
  title?: string;
  message?: string;
  confirmText?: string;
}

/**
 * Asks with the system's dialog, which stays until a button is pressed. Completes with the key of that button, or with
 * nothing when the account that was asked has gone.
 */
function ask<Key extends string>({ title, message }: DialogTexts, buttons: Record<Key, string>) {
  return new Promise<Key | undefined>((resolve) => {
    function end(key?: Key) {
      stopWaiting();
      resolve(key);
    }
    const withdrawal = new AbortController();
    const stopWaiting = onDismissal(() => {
      withdrawal.abort();
      end();
    });
    phone.alert.show({
      title,
      message,
      buttons: (Object.keys(buttons) as Key[]).map((key) => ({ text: buttons[key], onPress: () => end(key) })),
      cancelable: false,
      withdrawal: withdrawal.signal,
    });
  });
}

export const Dialog = {
  confirm: ({ cancelText = '取消', confirmText = '确认', ...texts }: DialogTexts & { cancelText?: string } = {}) =>
    ask(texts, { cancel: cancelText, confirm: confirmText }),

  alert: ({ confirmText = '确认', ...texts }: DialogTexts = {}) => ask(texts, { confirm: confirmText }),
};
