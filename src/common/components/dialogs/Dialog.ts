import { onDismissal, type Outlives } from '../../../platform/overlays';
import { phone } from '../../../platform/phone';

interface DialogTexts {
  title?: string;
  message?: string;
  confirmText?: string;
  outlives?: Outlives;
  /** Takes the question back, once there is nothing to ask any more. */
  until?: AbortSignal;
}

/**
 * Asks with the system's dialog, which stays until a button is pressed. Completes with the key of that button, or with
 * nothing when its screen is no longer in front, its account has gone, or the question was taken back.
 */
function ask<Key extends string>({ title, message, outlives, until }: DialogTexts, buttons: Record<Key, string>) {
  return new Promise<Key | undefined>((resolve) => {
    function end(key?: Key) {
      stopWaiting();
      resolve(key);
    }
    const withdrawal = new AbortController();
    function takeBack() {
      withdrawal.abort();
      end();
    }
    const stopWaiting = onDismissal(takeBack, outlives);
    until?.addEventListener('abort', takeBack);
    phone.alert.show({
      title,
      message,
      buttons: (Object.keys(buttons) as Key[]).map((key) => ({ text: buttons[key], onPress: () => end(key) })),
      withdrawal: withdrawal.signal,
    });
  });
}

export const Dialog = {
  confirm: ({ cancelText = '取消', confirmText = '确认', ...texts }: DialogTexts & { cancelText?: string } = {}) =>
    ask(texts, { cancel: cancelText, confirm: confirmText }),

  alert: ({ confirmText = '确认', ...texts }: DialogTexts = {}) => ask(texts, { confirm: confirmText }),
};
