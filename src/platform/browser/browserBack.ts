import { virtualPhone } from './virtualPhone';

const APP_ENTRY = 'app';

const enter = () => history.pushState(APP_ENTRY, '');

/** The browser's own back button, or gesture, is the phone's. An entry of our own in the history catches it. */
export function followBrowserBack() {
  if (history.state !== APP_ENTRY) enter();
  window.addEventListener('popstate', () => {
    enter();
    virtualPhone.pressBack();
  });
}
