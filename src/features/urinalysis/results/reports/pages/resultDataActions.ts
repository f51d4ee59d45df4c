import type { FromAppContext } from '../../../../../common/context/withAppContext';
import { anyId } from '../../../../../ground/readers';
import { TimeSeriesDataCollector } from '../../../../../health_data/collectors';
import { LabTestTerm, readLabTest } from '../../../../../health_data/ontology/LabTestTerm';
import type { ResultDataRecord } from '../../../../../health_data/result_data/ResultDataRecord';
import type { PageActions } from '../../../../../navigation/obeyPage';
import type { Navigation } from '../../../../../navigation/routeTypes';
import { PANNEL_ID } from '../../ToiletUrinalysisPannelModel';
import { refreshAttention } from './refreshAttention';

interface ResultDataActionParts extends FromAppContext<'healthDataManager' | 'headLineManager'> {
  navigation: Navigation;
  /** For somebody else's values: says only what an index means. */
  explain?: (index: LabTestTerm) => void;
}

/** What the page of measured values can ask for. */
export function resultDataActions({
  navigation,
  healthDataManager,
  headLineManager,
  explain,
}: ResultDataActionParts): PageActions {
  let collector: TimeSeriesDataCollector<ResultDataRecord> | undefined;

  /** The records among which the result lies: those of the ECG, when it is the newest of them. */
  function adapterFor(resultId: unknown) {
    const ecg = healthDataManager.getPannelModel('toilet_ecg')!;
    const isNewestEcg = ecg.latestLabTestRecords.some(({ id }) => id === String(resultId));
    return (isNewestEcg ? ecg : healthDataManager.getPannelModel(PANNEL_ID)!).dataAdapter;
  }

  return {
    goIndex({ fact, resultId }) {
      const json = readLabTest(fact);
      if (!json) return;
      if (explain) return explain(new LabTestTerm(json));
      const findCollector = () => (collector ??= new TimeSeriesDataCollector(adapterFor(resultId), { fulfil: 'week' }));
      navigation.navigate('IndexChart', { term: new LabTestTerm(json), recordId: anyId(resultId), collector: findCollector });
    },
    addAttention: () => refreshAttention(headLineManager),
  };
}
