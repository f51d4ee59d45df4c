import type { UncaughtErrors } from '../uncaughtErrors';
import { virtualPhone } from './virtualPhone';

let onScriptError: (error: unknown) => void = () => {};

function uncaught(error: unknown) {
  virtualPhone.uncaughtErrors.push(error);
  onScriptError(error);
}

window.addEventListener('error', (event) => uncaught(event.error ?? event.message));
window.addEventListener('unhandledrejection', (event) => uncaught(event.reason));

export const uncaughtErrors: UncaughtErrors = {
  setScriptErrorHandler: (handler) => (onScriptError = handler),
  setNativeErrorHandler() {}, // a page has no native side
  report(error) {
    virtualPhone.loggedErrors.push(error);
    onScriptError(error);
  },
};
