import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TimeScaleChart } from '../../../../common/components/charts/TimeScaleChart';
import type { TimeScale } from '../../../../common/components/charts/timeScales';
import { TimeRangeControl, type TimeRangeControlProps } from '../../../../common/components/controls/TimeRangeControl';
import { TimeScaleControl } from '../../../../common/components/controls/TimeScaleControl';
import { useTheme } from '../../../../common/components/theme';
import type { ChartCollector } from '../../../../health_data/charts/chartCollector';
import type { IndexFact } from '../../../../health_data/charts/indexFacts';
import { axisOf } from '../../../../health_data/charts/IndexTimeChart';
import { useOlderRecords } from '../../../../health_data/charts/useOlderRecords';
import type { LabTestTerm } from '../../../../health_data/ontology/LabTestTerm';

interface IndexOverTimeProps {
  term: LabTestTerm;
  collector: ChartCollector;
  /** The values of the index that the collector holds. */
  facts: readonly IndexFact[];
  selectedId?: string;
  /** Gets the id of the result. */
  onSelect: (recordId: string) => void;
}

const colorOf = ({ term, value }: IndexFact) => (term.inspectValue(value).normal ? 'urineMain' : 'alert');

/** The values of an index in a chart of weeks or months. */
export function IndexOverTime({ term, collector, facts, selectedId, onSelect }: IndexOverTimeProps) {
  const { colors } = useTheme();
  const loadOlder = useOlderRecords(collector, term.id);
  const [timeScale, setTimeScale] = useState<TimeScale>('week');
  const [rangeControl, setRangeControl] = useState<TimeRangeControlProps>({});
  const axis = axisOf(term, facts);
  return (
    <View>
      <TimeScaleControl
        timeScales={['week', 'month']}
        timeScale={timeScale}
        tintColor={colors.urineMain}
        containerStyle={styles.scales}
        onChange={setTimeScale}
      />
      <TimeRangeControl {...rangeControl} />
      <TimeScaleChart
        scale={term.scale === 'Ord' ? 'Ord' : 'Qn'}
        timeScale={timeScale}
        data={facts}
        timeGetter={({ at }) => at / 1000}
        series={series}
        valueRange={term.scale === 'Ord' ? axis : [axis[0]!, axis.at(-1)!]}
        yLabels={axis}
        yGrids={axis}
        tintColor="urineMain"
        pointColor={colorOf}
        selectedLineColor={colorOf}
        // Nothing is selected before the result that was asked for is there.
        initialSelected={facts.find(({ recordId }) => recordId === selectedId) ?? null}
        onSelect={({ recordId }) => onSelect(recordId)}
        onScroll={({ timeRangeControlProps }) => setRangeControl(timeRangeControlProps)}
        onEndReached={loadOlder}
      />
    </View>
  );
}

const series = [{ valueGetter: ({ value }: IndexFact) => value }];

const styles = StyleSheet.create({ scales: { marginVertical: 12 } });
