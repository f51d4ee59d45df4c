import { NetworkError } from './http';

/** As long as Android waits for the next bytes. */
const STILL_MS = 60_000;

/** A download for phones that are none. It may take any time, but not stand still. */
export async function fetchFile(url: string, headers?: Record<string, string>) {
  const line = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  function waitAnew() {
    clearTimeout(timer);
    timer = setTimeout(() => line.abort(), STILL_MS);
  }
  try {
    waitAnew();
    const answer = await fetch(url, { headers, signal: line.signal });
    const pieces: BlobPart[] = [];
    await answer.body?.pipeTo(
      new WritableStream({
        write(piece) {
          pieces.push(piece);
          waitAnew();
        },
      }),
    );
    return { status: answer.status, body: new Blob(pieces, { type: answer.headers.get('Content-Type') ?? '' }) };
  } catch (cause) {
    throw new NetworkError({ cause });
  } finally {
    clearTimeout(timer);
  }
}
