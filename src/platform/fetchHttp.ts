import { NetworkError, type Http } from './http';

export const fetchHttp: Http = {
  async request(url, request) {
    // A browser takes an address without a scheme for a path of the page's own server, which would answer.
    if (!/^https?:\/\//i.test(url)) throw new NetworkError();
    try {
      const response = await fetch(url, request);
      // An answer counts once all of it is there: a line can also break, or fall silent, in the middle of one.
      const body = await response.text();
      return {
        status: response.status,
        header: (name) => response.headers.get(name),
        json: async () => JSON.parse(body),
      };
    } catch (cause) {
      throw new NetworkError({ cause });
    }
  },
};
