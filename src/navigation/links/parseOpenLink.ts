const SCHEME = 'kyvapp:';
const HOST = 'app';

export interface ParsedLink {
  scheme: string;
  hostname: string;
  /** Begins with "/". */
  path: string;
  parameters: Record<string, string | undefined>;
}

/** Reads a link to this app; anything else gives nothing. `URL` reads links by other rules than the server writes them. */
export function parseOpenLink(link: string): ParsedLink | undefined {
  const start = `${SCHEME}//${HOST}`;
  const [address = '', ...queries] = link.split('?');
  const path = address.slice(start.length);
  if (!address.startsWith(start) || (path && !path.startsWith('/'))) return undefined;
  try {
    return { scheme: SCHEME, hostname: HOST, path: path || '/', parameters: parseQuery(queries.join('?')) };
  } catch (error) {
    console.warn(`Invalid link: ${link}`, error);
    return undefined;
  }
}

function parseQuery(query: string) {
  const pairs = query.split('&').map((part) => part.split('='));
  return Object.fromEntries(
    pairs.filter(([key]) => key).map(([key = '', value]) => [decode(key), value === undefined ? undefined : decode(value)]),
  );
}

const decode = (text: string) => decodeURIComponent(text.replaceAll('+', ' '));
