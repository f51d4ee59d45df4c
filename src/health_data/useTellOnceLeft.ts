import { useHasLeft } from '../common/components/hooks/useHasLeft';
import { isOutdated } from '../ground/requests';
import { phone } from '../platform/phone';
import type { HealthDataManager } from './HealthDataManager';

/**
 * Handles the failure of a correction or deletion whose screen people have left after "超时", and the HUD with it. Nobody sends
 * it again, unlike a new reading.
 */
export function useTellOnceLeft({ session }: HealthDataManager) {
  const hasLeft = useHasLeft();
  return (error: unknown) => {
    // The server can have carried it out, and only its answer got lost.
    if (hasLeft() && !session.ended && !isOutdated(error)) phone.toast.show('记录可能未更改，请检查', 'middle');
    throw error;
  };
}
