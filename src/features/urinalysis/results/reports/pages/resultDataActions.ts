import type { UserSpace } from '../../../../../app/UserSpace';
import { text } from '../../../../../ground/readers';
import { TimeSeriesDataCollector } from '../../../../../health_data/collectors';
import { LabTestTerm, readLabTest } from '../../../../../health_data/ontology/LabTestTerm';
import type { ResultDataRecord } from '../../../../../health_data/result_data/ResultDataRecord';
import type { PageActions } from '../../../../../navigation/obeyPage';
import type { Navigation } from '../../../../../navigation/routeTypes';
import { PANNEL_ID } from '../../ToiletUrinalysisPannelModel';
import { refreshAttention } from './refreshAttention';

/** What the page of measured values can ask for. Of somebody else's values, `explain` says only what they mean. */
export function resultDataActions(
  navigation: Navigation,
  userSpace: UserSpace,
  explain?: (index: LabTestTerm) => void,
): PageActions {
  const { healthDataManager } = userSpace;
  let collector: TimeSeriesDataCollector<ResultDataRecord> | undefined;

  /** The records among which the result lies: those of the ECG, when it is the newest of them. */
  function adapterFor(resultId: unknown) {
    const ecg = healthDataManager.getPannelModel('toilet_ecg');
    const isNewestEcg = ecg?.latestLabTestRecords.some(({ id }) => id === String(resultId));
    return (isNewestEcg ? ecg : healthDataManager.getPannelModel(PANNEL_ID))?.dataAdapter;
  }

  return {
    goIndex({ fact, resultId }) {
      const json = readLabTest(fact);
      const adapter = adapterFor(resultId);
      if (!json || !adapter) return;
      if (explain) return explain(new LabTestTerm(json));
      collector ??= new TimeSeriesDataCollector(adapter, { fulfil: 'week' });
      navigation.navigate('IndexChart', { term: new LabTestTerm(json), recordId: text(resultId), collector });
    },
    addAttention: () => refreshAttention(userSpace),
  };
}
