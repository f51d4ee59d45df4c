import { stopwatch } from '../clock';
import { isRefusal } from './errors';

const REST_MS = 3_600_000;

/**
 * What the server has refused. It may take it once it or the app has been mended, so that is never thrown away, but it
 * rests between two tries.
 */
export class Refusals {
  private readonly sinceLast = new Map<string, () => number>();

  note(id: string, error: unknown) {
    console.warn(`Cannot send ${id}`, error);
    if (isRefusal(error)) this.sinceLast.set(id, stopwatch());
  }

  rests(id: string) {
    const since = this.sinceLast.get(id);
    return since !== undefined && since() < REST_MS;
  }
}
