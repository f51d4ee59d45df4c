import { useEffect, useState } from 'react';

import type { PositionMonitor } from './PositionMonitor';

/** Follows the phone for as long as the screen is there. */
export function usePositionMonitor<Monitor extends PositionMonitor>(create: () => Monitor) {
  const [monitor] = useState(create);
  useEffect(() => {
    void monitor.monitorPosition();
    return () => monitor.stop();
  }, [monitor]);
  return monitor;
}
