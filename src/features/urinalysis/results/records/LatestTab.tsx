import { observer } from 'mobx-react-lite';

import { LoadFailedView } from '../../../../common/components/LoadFailedView';
import { LoadingView } from '../../../../common/components/LoadingView';
import { SafeScrollView } from '../../../../common/components/SafeLists';
import { NoResults } from './NoResults';
import type { ResultTabProps } from './ToiletUrinalysisDetail';
import { UrinalysisRecordView } from './UrinalysisRecordView';
import { useResultTab } from './useResultTab';

/** The newest result in full. */
export const LatestTab = observer(function LatestTab({ collector, scrollProps }: ResultTabProps) {
  const { status, load, refreshControl, hint } = useResultTab(collector, () => collector.forward());
  const { latestRecord } = collector;

  if (status === 'loading') return <LoadingView />;
  if (status === 'failed') return <LoadFailedView onRetry={() => void load()} />;
  if (!latestRecord) return <NoResults refreshControl={refreshControl} />;
  return (
    <SafeScrollView {...scrollProps} refreshControl={refreshControl}>
      {hint}
      <UrinalysisRecordView record={latestRecord} collector={collector} />
    </SafeScrollView>
  );
});
