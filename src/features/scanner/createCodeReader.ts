import { Dialog } from '../../common/components/dialogs/Dialog';
import { reasonOf } from '../../ground/requests';
import { DEFAULT_SCAN_HANDLERS, SCAN_HANDLERS, type Scan } from './scanHandlers';

interface ReaderOptions extends Omit<Scan, 'prefix' | 'data'> {
  /** Ids of `SCAN_HANDLERS`, in the order in which they are tried. */
  handlers?: readonly string[];
}

/**
 * Takes what the camera reports, one code at a time: what comes while a code is handled, or its failure is shown, is
 * dropped.
 */
export function createCodeReader({ handlers = DEFAULT_SCAN_HANDLERS, ...scanner }: ReaderOptions) {
  let paused = false;

  return async function onBarCodeRead(data: string) {
    if (paused || !scanner.isOpen()) return;
    paused = true;
    try {
      const { handle, prefix } = findHandler(handlers, data);
      await handle({ ...scanner, prefix, data });
    } catch (error) {
      if (scanner.isOpen()) await Dialog.alert({ title: reasonOf(error) });
    }
    paused = false;
  };
}

function findHandler(ids: readonly string[], data: string) {
  for (const id of ids) {
    const handler = SCAN_HANDLERS[id];
    if (!handler) console.error(`Invalid handler id: ${id}`);
    const prefix = handler?.prefixes.find((candidate) => data.startsWith(candidate));
    if (handler && prefix !== undefined) return { handle: handler.handle, prefix };
  }
  throw new Error('无效二维码');
}
