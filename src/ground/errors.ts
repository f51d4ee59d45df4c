/*
 * Keeps two sets of handlers, one for script errors and one for native ones, and connects them to
 * the phone. Handlers can come and go at any time, since the sets are read when an error arrives.
 */
import { phone } from '../platform/phone';

type ErrorHandler = (error: unknown) => void;

const jsErrorHandlers = new Set<ErrorHandler>();
const nativeErrorHandlers = new Set<ErrorHandler>();

export const registerJSErrorHandler = (handler: ErrorHandler) => void jsErrorHandlers.add(handler);
export const removeJSErrorHandler = (handler: ErrorHandler) => void jsErrorHandlers.delete(handler);
export const registerNativeErrorHandler = (handler: ErrorHandler) => void nativeErrorHandlers.add(handler);
export const removeNativeErrorHandler = (handler: ErrorHandler) => void nativeErrorHandlers.delete(handler);

/** Routes every error that nobody caught, and what is written to `console.error`, to the registered handlers. */
export function initializeError() {
  // Keeps the real `console.error` before it is replaced below, so that the first handler can
  // print without reporting again.
  console.fatal = console.error;
  registerJSErrorHandler((error) => console.fatal?.(error));
  phone.uncaughtErrors.setScriptErrorHandler((error) => jsErrorHandlers.forEach((handle) => handle(error)));
  console.error = (first?: unknown, second?: unknown) => phone.uncaughtErrors.report(second ?? first);
  phone.uncaughtErrors.setNativeErrorHandler((error) => nativeErrorHandlers.forEach((handle) => handle(error)));
}
