// Where Expo's `fetch` differs from a browser's.
import { fetchHttp } from '../fetchHttp';

/** Else it asks for packed answers, and drops their `Content-Length` as it unpacks them. */
const UNPACKED = { 'Accept-Encoding': 'identity' };

export const http = fetchHttp({
  send(url, { headers, body, ...request }) {
    // It lets a file's own type replace the header, for which the address may have been signed.
    const typed = typeof body === 'object' ? body.slice(0, body.size, headers['Content-Type'] ?? body.type) : body;
    return fetch(url, { ...request, headers: { ...UNPACKED, ...headers }, body: typed });
  },

  // When the line breaks, it hands over what has come so far as though that were all.
  isCut: ({ headers }, body) =>
    (typeof body === 'string' ? new TextEncoder().encode(body).length : body.size) < Number(headers.get('Content-Length')),
});
