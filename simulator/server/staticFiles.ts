/*
 * Serves one directory over HTTP. The request path is resolved below the root, load takes the file
 * from memory or reads and zips it anew, and the zipped form goes out if the browser accepts gzip.
 * What lies outside the root or cannot be read gets a 404.
 */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { unescape } from 'node:querystring';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const contentTypes: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webm': 'video/webm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
/** The bundler names a file after what is in it, so that what has such a name never changes. */
const hashedName = /[-.][0-9a-f]{32}[.@]/;
/**
 * The ^ binds to text alone; the other words match anywhere, as in 'image/svg+xml'. Types such as
 * png and woff2 are compressed already.
 */
const compressible = /^text|json|svg|wasm|otf|ttf/;

interface StaticFile {
  changedAt: number;
  type: string;
  content: Buffer;
  zipped?: Buffer;
}

/** Shared, since tests start many simulators. */
const known = new Map<string, StaticFile>();

/** Serves a directory, keeping its files in memory, compressed, until they change. */
export function staticFiles(directory: string) {
  // The separator at the end keeps a sibling such as '/srv/app2' from passing as part of
  // '/srv/app'.
  const root = resolve(directory) + sep;

  async function load(path: string) {
    // Taken before the read: if the file changes in between, the older time is stored and the next
    // request loads it again.
    const changedAt = (await stat(path)).mtimeMs;
    const last = known.get(path);
    if (last?.changedAt === changedAt) return last;
    const type = contentTypes[extname(path)] ?? 'application/octet-stream';
    const content = await readFile(path);
    const zipped = compressible.test(type) ? await promisify(gzip)(content, { level: 9 }) : undefined;
    const file: StaticFile = { changedAt, type, content, zipped };
    known.set(path, file);
    return file;
  }

  return async (path: string, request: IncomingMessage, response: ServerResponse) => {
    // Unescaping comes before join, so '%2e%2e' is resolved like '..' and the check on the next
    // line sees the final path. '/docs/' leads to docs/index.html.
    const wanted = join(root, unescape(path), path.endsWith('/') ? 'index.html' : '');
    const file = wanted.startsWith(root) ? await load(wanted).catch(() => null) : null;
    if (!file) return response.writeHead(404, { 'Content-Type': 'text/plain' }).end('Not found');

    const isZipped = file.zipped && /\bgzip\b/.test(String(request.headers['accept-encoding']));
    const body = isZipped ? file.zipped! : file.content;
    // Vary makes caches keep the zipped and the plain form apart.
    response.writeHead(200, {
      'Content-Type': file.type,
      'Content-Length': body.length,
      'Cache-Control': hashedName.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      Vary: 'Accept-Encoding',
      ...(isZipped && { 'Content-Encoding': 'gzip' }),
    });
    response.end(body);
  };
}
