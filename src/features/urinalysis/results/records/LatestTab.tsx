/*
 * Shows the newest record of the shared collector in full. The hook supplies the load state, the
 * pull and the hint; the record itself is read from the collector, which the observer follows.
 */
import { observer } from 'mobx-react-lite';

import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { NoResults } from './NoResults';
import type { ResultTabProps } from './ToiletUrinalysisDetail';
import { UrinalysisRecordView } from './UrinalysisRecordView';
import { useResultTab } from './useResultTab';

/** The newest result in full. */
export const LatestTab = observer(function LatestTab({ collector, scrollProps }: ResultTabProps) {
  const { state, load, refreshControl, hint } = useResultTab(collector, () => collector.forward());
  const { latestRecord } = collector;

  // This check must come before the one for a record: until the first load is done, an empty
  // collector does not mean that there are no results.
  if (state !== 'loaded') return <LoadGuard state={state} onRetry={load} />;
  if (!latestRecord) return <NoResults refreshControl={refreshControl} />;
  return (
    <SafeScrollView {...scrollProps} refreshControl={refreshControl}>
      {hint}
      <UrinalysisRecordView record={latestRecord} collector={collector} />
    </SafeScrollView>
  );
});
