export interface UncaughtErrors {
  /** There is one script-error handler: a new one replaces the last. */
  setScriptErrorHandler(handler: (error: unknown) => void): void;
  setNativeErrorHandler(handler: (error: unknown) => void): void;
  /** Hands an error to the script-error handler as one that the app survives. */
  report(error: unknown): void;
}
