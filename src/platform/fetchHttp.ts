import { NetworkError, type Http } from './http';

export const fetchHttp: Http = {
  async request(url, request) {
    const response = await fetch(url, request).catch((cause: unknown) => {
      throw new NetworkError({ cause });
    });
    return {
      status: response.status,
      header: (name) => response.headers.get(name),
      json: () => response.json(),
    };
  },
};
