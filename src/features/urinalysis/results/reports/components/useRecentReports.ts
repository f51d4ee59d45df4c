import { useEffect, useMemo } from 'react';
import { useHasLeft } from '../../../../../common/components/hooks/useHasLeft';
import { useLatest } from '../../../../../platform/views/useLatest';

import { TimeSeriesDataCollector } from '../../../../../health_data/collectors';
import type { TestReportPannelModel } from '../TestReportPannelModel';

const COUNT = 3;

/** The newest reports, newest first. They follow what the app hears of reports. */
export function useRecentReports(model: TestReportPannelModel | null, onError?: () => void) {
  const collector = useMemo(() => model && new TimeSeriesDataCollector(model.dataAdapter), [model]);
  const tellFailure = useLatest(onError);
  const hasLeft = useHasLeft();

  useEffect(() => {
    if (!collector) return undefined;
    const stopFollowing = collector.follow();
    collector.backward({ limit: COUNT }).catch((error: unknown) => {
      console.warn('Failed to init reports', error);
      if (!hasLeft()) tellFailure.current?.();
    });
    return stopFollowing;
  }, [collector, tellFailure, hasLeft]);

  return { reports: collector?.records.slice(-COUNT).reverse() ?? [], isLoaded: collector?.ready ?? false };
}
