import { clock } from '../../../../ground/clock';
import type { DeviceManager } from '../../../toilets/DeviceManager';

const HOUR_SECS = 3600;

/** The newest test that has failed, as long as it can explain why somebody misses a result. */
export function recentFailure({ errorSummary: { latestTestError } }: DeviceManager) {
  const age = clock.now() / 1000 - (latestTestError?.time ?? 0);
  return age < HOUR_SECS ? latestTestError : undefined;
}
