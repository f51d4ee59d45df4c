import { useEffect, useState } from 'react';

import { clock } from '../../../../ground/clock';
import type { TestStatus } from '../HealthTestRecord';

const LOOK_AGAIN_MS = 10_000;

/** At least 1, until the test moves on. Nothing when the end is not known, or had passed already. */
export function useMinutesLeft(status?: TestStatus) {
  const [minutes, setMinutes] = useState<number>();

  useEffect(() => {
    const end = status?.est_end_time ?? 0;
    const secondsLeft = () => end - clock.now() / 1000;
    if (secondsLeft() <= 0) return undefined;
    const count = () => setMinutes(Math.max(1, Math.ceil(secondsLeft() / 60)));
    count();
    const counting = setInterval(count, LOOK_AGAIN_MS);
    return () => {
      clearInterval(counting);
      setMinutes(undefined);
    };
  }, [status]);

  return minutes;
}
