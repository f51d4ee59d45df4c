/** A check on programming errors. Release builds skip it, unless it is forced. */
export function assert(condition: unknown | (() => unknown), message?: string | (() => string), force = false) {
  if (!__DEV__ && !force) return;
  try {
    const holds = typeof condition === 'function' ? condition() : condition;
    if (holds !== false && holds !== null && holds !== undefined) return;
    const text = typeof message === 'function' ? message() : message;
    throw new Error(`Assert failed${text ? `: ${text}` : ''}\n${String(condition)}`);
  } catch (error) {
    (console.fatal ?? console.error)(error);
    throw error;
  }
}

declare global {
  interface Console {
    /** Set at start-up; absent before. */
    fatal?: (...data: unknown[]) => void;
  }
}
