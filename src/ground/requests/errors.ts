/** The server answered with status 400 or higher. `code` and `message` come from its error document. */
export class RequestError extends Error {
  override name = 'RequestError';
  status: number;
  code?: string;

  constructor(status: number, properties: object = {}) {
    super();
    this.status = status;
    Object.assign(this, properties);
  }
}
