import { phone } from '../../../platform/phone';

const SECOND_PRESS_MS = 2000;

/** Takes over the back button until the returned function is called: two presses in a row leave the app. */
export function exitOnSecondBack() {
  let timer: ReturnType<typeof setTimeout> | undefined;

  const unsubscribe = phone.backButton.subscribe(() => {
    if (timer) {
      phone.appLife.exit();
    } else {
      phone.toast.show('再按一次退出应用');
      timer = setTimeout(() => (timer = undefined), SECOND_PRESS_MS);
    }
    return true;
  });

  return () => {
    unsubscribe();
    clearTimeout(timer);
  };
}
