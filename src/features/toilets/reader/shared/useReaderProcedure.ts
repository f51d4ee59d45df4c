import type { BleEnvProps } from '../../../../bluetooth';
import { useWhile } from '../../../../bluetooth/procedures/useWhile';
import type { ReaderProcedure } from './ReaderProcedure';

/**
 * Runs a procedure while Bluetooth can be used and the screen is open, and gives what replaces it with a new one. `isBlocked`
 * says that something is missing for Bluetooth.
 */
export function useReaderProcedure<Procedure extends ReaderProcedure<unknown>>(
  { inited, onGuide, ready }: BleEnvProps,
  create: () => Procedure,
) {
  const isSettled = inited && !onGuide;
  const [procedure, retry] = useWhile(isSettled && ready, () => {
    const begun = create();
    void begun.start();
    return [begun, () => begun.stop()];
  });
  return { procedure, retry, isBlocked: isSettled && !ready };
}
