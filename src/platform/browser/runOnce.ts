import { virtualPhone } from './virtualPhone';

/** As on a phone, the app runs once. Opening it in another tab closes it here, so that neither undoes what the other saves. */
export function runOnce() {
  // Plain http pages have no locks; they keep no sign-in either.
  navigator.locks?.request('app', { steal: true }, () => new Promise(() => {})).catch(() => virtualPhone.closeApp());
}
