/*
 * Shows a result with its date, a verdict and a row for each fact. The record is either given or
 * found by id, first in the collector and then through a query. The collector goes on to the page
 * of a single value, so records loaded there can be found here afterwards.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { BodyTextV2, Title1TextV2 } from '../../../../common/components/text/typography';
import { useLoadable } from '../../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { formatCalendar } from '../../../../ground/dates';
import { TimeSeriesDataCollector } from '../../../../health_data/collectors';
import type { ResultDataRecord } from '../../../../health_data/result_data/ResultDataRecord';
import { LifeRecord } from '../../../../health_data/tags/LifeRecord';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { ResultCollector } from '../readResultCollector';
import { PANNEL_ID } from '../ToiletUrinalysisPannelModel';
import { FactRow } from './FactRow';
import { inReadingOrder } from './termOrder';

interface UrinalysisRecordViewProps {
  record?: ResultDataRecord;
  /** Names the result when it is not given. */
  docId?: string;
  /** Where the pages of the single values find other results. */
  collector?: ResultCollector;
}

type Props = UrinalysisRecordViewProps & FromAppContext<'healthDataManager'>;

/** One result in full. */
export const UrinalysisRecordView = withAppContext(['healthDataManager'])(function UrinalysisRecordView({
  healthDataManager,
  docId,
  ...given
}: Props) {
  const navigation = useNavigation<Navigation>();
  const { dataAdapter } = healthDataManager.getPannelModel(PANNEL_ID)!;
  // Chosen at the first render and kept; a different `collector` prop later on has no effect.
  const [collector] = useState<ResultCollector>(
    () => given.collector ?? new TimeSeriesDataCollector(dataAdapter, { fulfil: 'week' }),
  );
  // A given record wins over an id. `wanted` is then undefined, and the loader below answers null
  // without a request.
  const wanted = given.record ? undefined : docId;
  const found = useLoadable(async () => (wanted ? dataAdapter.queryById(wanted) : null), wanted);

  // What a page of a value has loaded since is the one that was changed there.
  const record = given.record ?? collector.records.find(({ id }) => id === wanted) ?? found.value;
  // With an id, a missing record means that the query is still running, has failed or found
  // nothing, and the guard shows its state. Without an id there is nothing to wait for.
  if (!record) {
    if (!wanted) return null;
    return <LoadGuard state={found.state} onRetry={found.load} />;
  }

  const facts = inReadingOrder(record.labTestFacts);
  // Any abnormal fact decides the verdict: two of them give "本次检测有2项指标出现异常".
  const abnormal = facts.filter(({ normal }) => !normal).length;
  // No abnormal facts is not yet a normal result, since perhaps nothing was measured. The rows
  // list `labTestFacts`, but `measuredFacts` decides between these two texts.
  const normalText = record.measuredFacts.length ? '本次检测正常' : '暂无数据';
  return (
    <View style={styles.result}>
      <View style={styles.verdict}>
        <BodyTextV2 color="gray70">{formatCalendar(record.at)}</BodyTextV2>
        <Title1TextV2>{abnormal ? `本次检测有${abnormal}项指标出现异常` : normalText}</Title1TextV2>
      </View>
      <LifeRecord record={record} />
      <View style={styles.facts}>
        {facts.map((fact, index) => (
          <FactRow
            key={index}
            fact={fact}
            onPress={() =>
              navigation.navigate('ToiletUrinalysisIndexDetail', { term: fact.term, recordId: record.id, collector })
            }
          />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  result: { flexGrow: 1, padding: 16, gap: 16 },
  verdict: { gap: 4 },
  facts: { gap: 8 },
});
