/*
 * Serves the phone page: the HTML is read from disk at each request, while script and style come
 * from one esbuild bundle kept in memory.
 */
import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { join } from 'node:path';

import { build } from 'esbuild';

const sources = join(__dirname, '../phone');

async function bundle() {
  // Nothing is written to disk, but esbuild needs an outdir to name the style sheet that it puts
  // beside the script.
  const { outputFiles } = await build({
    entryPoints: [join(sources, 'page.ts')],
    outdir: sources,
    bundle: true,
    format: 'esm',
    write: false,
  });
  const textOf = (extension: string) => outputFiles.find(({ path }) => path.endsWith(extension))?.text;
  return { script: textOf('.js'), style: textOf('.css') };
}

/**
 * Holds the promise rather than its result, so that requests for script and style arriving
 * together share one build. Changed sources show after a restart.
 */
let bundled: ReturnType<typeof bundle> | undefined;

/** The page beside the phone, bundled when somebody first opens it. */
export async function servePhonePage(path: string, response: ServerResponse) {
  const send = (type: string, body = '') =>
    response.writeHead(200, { 'Content-Type': `${type}; charset=utf-8`, 'Cache-Control': 'no-cache' }).end(body);

  if (path === '/phone') return send('text/html', await readFile(join(sources, 'index.html'), 'utf8'));
  const { script, style } = await (bundled ??= bundle());
  if (path === '/phone/page.js') return send('text/javascript', script);
  if (path === '/phone/page.css') return send('text/css', style);
  response.writeHead(404).end();
}
