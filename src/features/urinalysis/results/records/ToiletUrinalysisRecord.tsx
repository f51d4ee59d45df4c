/*
 * Checks the route's parameters and passes them to the view that draws a result. A record handed
 * over by another screen is used directly; otherwise the id names one to look up.
 */
import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import { NothingToShow } from '../../../../common/components/placeholders/NothingToShow';
import { anyId } from '../../../../ground/readers';
import { ensureManager } from '../../../../health_data/ensureManager';
import { ResultDataRecord } from '../../../../health_data/result_data/ResultDataRecord';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { readResultCollector } from '../readResultCollector';
import { UrinalysisRecordView } from './UrinalysisRecordView';

/** One result by itself. A link can bring any JSON in the place of a record and a collector. */
function ToiletUrinalysisRecord({ navigation, route: { params = {} } }: ScreenProps<'ToiletUrinalysisRecord'>) {
  const scrollProps = useHeaderScroll(navigation);
  // `instanceof` tells a live record from plain JSON of the same shape, which would lack the
  // getters and methods of the class.
  const record = params.record instanceof ResultDataRecord ? params.record : undefined;
  const docId = anyId(params.docId);

  // Without a record or an id there is nothing to draw or to ask for; either one is enough.
  if (!record && !docId) return <NothingToShow />;
  return (
    <SafeScrollView {...scrollProps} contentContainerStyle={{ flexGrow: 1 }}>
      <UrinalysisRecordView record={record} docId={docId} collector={readResultCollector(params.collector)} />
    </SafeScrollView>
  );
}

export default ensureManager(ToiletUrinalysisRecord);
