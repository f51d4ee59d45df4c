import type { UncaughtErrors } from '../uncaughtErrors';

interface ReactNativeErrorUtils {
  setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void;
  reportError(error: unknown): void;
}

const { ErrorUtils } = globalThis as unknown as { ErrorUtils: ReactNativeErrorUtils };

export const uncaughtErrors: UncaughtErrors = {
  setScriptErrorHandler: (handler) => ErrorUtils.setGlobalHandler((error) => handler(error)),
  setNativeErrorHandler() {}, // a native exception ends the app before a script could hear of it
  report: (error) => ErrorUtils.reportError(error),
};
