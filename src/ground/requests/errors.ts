/** The server answered with status 400 or higher. `code` and `message` come from its error document. */
export class RequestError extends Error {
  override name = 'RequestError';
  status: number;
  code?: string;

  constructor(status: number, properties: object = {}) {
    super();
    Object.assign(this, properties);
    this.status = status;
  }
}

/** The server said no, so nothing was done. After any other failure it may have acted. */
export const isRefusal = (error: unknown) => error instanceof RequestError && error.status < 500;

/**
 * For the `catch` of what must not happen twice. Unless it was refused, the caller goes on without an answer, and looks.
 */
export function unlessRefused(error: unknown) {
  if (isRefusal(error)) throw error;
  console.warn('Nobody knows whether the server has acted', error);
  return undefined;
}

/** For the `catch` of a look at something that need not be there. */
export function unlessMissing(error: unknown) {
  if (error instanceof RequestError && error.status === 404) return undefined;
  throw error;
}
