import type { UncaughtErrors } from '../uncaughtErrors';
import { virtualPhone } from './virtualPhone';

let onScriptError: (error: unknown) => void = () => {};

function uncaught(error: unknown) {
  virtualPhone.uncaughtErrors.push(error);
  onScriptError(error);
}

window.addEventListener('error', ({ error, message }) => {
  // The browser's way of saying that a size changed again while it was reported; the next frame has it.
  if (!message.startsWith('ResizeObserver loop')) uncaught(error ?? message);
});
window.addEventListener('unhandledrejection', (event) => uncaught(event.reason));

export const uncaughtErrors: UncaughtErrors = {
  setScriptErrorHandler: (handler) => (onScriptError = handler),
  setNativeErrorHandler() {}, // a page has no native side
  report(error) {
    virtualPhone.loggedErrors.push(error);
    onScriptError(error);
  },
};
