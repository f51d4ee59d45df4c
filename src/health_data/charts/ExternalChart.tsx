import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';

import { flag, number, recordOf, text } from '../../ground/readers';
import type { ScreenProps } from '../../navigation/routeTypes';
import type { DataRecord } from '../collectors';
import { readCollector, visibleIn } from './chartCollector';
import { ChartFrame } from './ChartFrame';
import { ExternalChartSummary } from './ExternalChartSummary';
import { ExternalTimeChart, type ExternalValue } from './ExternalTimeChart';
import { SelectionFlag } from './SelectionFlag';
import { useChartSelection } from './useChartSelection';
import { useOlderRecords } from './useOlderRecords';
import { useRecordSearch } from './useRecordSearch';

const readTerm = recordOf({}, { name: text, unit: text, type: text, hasSelected: flag });

const isValue = (record: DataRecord & Partial<ExternalValue>): record is DataRecord & ExternalValue =>
  Number.isFinite(record.value);

/** A quantity that was measured elsewhere, over time. Only a link opens it, and that brings no values. */
function ExternalChart({ navigation, route: { params = {} } }: ScreenProps<'ExternalChart'>) {
  const term = readTerm(params.term) ?? {};
  const collector = readCollector(params.collector);
  const values = collector.records.filter(isValue);
  useRecordSearch(collector);
  const loadOlder = useOlderRecords(collector);
  const { picked, range, changeTimeScale, chartProps } = useChartSelection<ExternalValue>(term.hasSelected === true);
  const { timeScale, hasSelected } = chartProps;

  useLayoutEffect(() => navigation.setOptions({ title: term.name ?? '' }), [navigation, term.name]);

  return (
    <ChartFrame
      navigation={navigation}
      timeScales={['week', 'month']}
      timeScale={timeScale}
      changeTimeScale={changeTimeScale}
      headline={
        hasSelected && picked ? (
          <SelectionFlag
            data={{ values: [{ text: String(picked.datum.value), isNormal: true }], unit: picked.datum.unit }}
            at={picked.datum.at}
            timeScale={timeScale}
            range={range}
          />
        ) : (
          <ExternalChartSummary term={term} visibleFacts={visibleIn(values, range)} timeRange={range} timeScale={timeScale} />
        )
      }
    >
      <ExternalTimeChart {...chartProps} records={values} initialRecordId={number(params.recordId)} onEndReached={loadOlder} />
    </ChartFrame>
  );
}

export default observer(ExternalChart);
