import { NetworkError, type FileTransfer, type Http, type HttpRequest } from './http';
import { isWebAddress } from './webAddress';

const SIGN_IN_PAGE = /^\s*<(!doctype|html)/i;

/** What the `fetch` of one kind of phone needs. */
interface Peculiarities {
  send?: (url: string, request: HttpRequest | FileTransfer) => Promise<Response>;
  /** Where a body that breaks off does not fail by itself. */
  isCut?: (response: Response, body: string | Blob) => boolean;
}

export const fetchHttp = ({ send = (url, request) => fetch(url, request), isCut }: Peculiarities = {}): Http => ({
  async request(url, request) {
    // A browser takes an address without a scheme for a path of the page's own server, which would answer.
    if (!isWebAddress(url)) throw new NetworkError();
    try {
      const response = await send(url, request);
      // An answer counts once all of it is there: a line can also break, or fall silent, in the middle of one.
      const body = await response.text();
      if (isCut?.(response, body)) throw new Error('The answer is cut');
      // Nobody reads the answer to what was saved, so it would pass for the server's.
      if (response.ok && SIGN_IN_PAGE.test(body)) throw new Error("A hotel's sign-in page has answered");
      return {
        status: response.status,
        header: (name) => response.headers.get(name),
        json: async () => parse(body),
      };
    } catch (cause) {
      throw new NetworkError({ cause });
    }
  },

  async transfer(url, transfer) {
    if (!isWebAddress(url)) throw new NetworkError();
    try {
      const response = await send(url, transfer);
      const body = await response.blob();
      if (isCut?.(response, body)) throw new Error('The file is cut');
      return { status: response.status, body };
    } catch (cause) {
      throw new NetworkError({ cause });
    }
  },
});

function parse(body: string): unknown {
  try {
    return JSON.parse(body);
  } catch (cause) {
    throw new NetworkError({ cause });
  }
}
