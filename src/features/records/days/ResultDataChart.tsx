import { StyleSheet, View } from 'react-native';

import { DeviceWidth } from '../../../common/components/edges/deviceSize';
import { computeFlagData } from '../../../health_data/charts/flagData';
import type { IndexFact } from '../../../health_data/charts/indexFacts';
import { IndexTimeChart } from '../../../health_data/charts/IndexTimeChart';
import { SelectionFlag } from '../../../health_data/charts/SelectionFlag';
import { Summary } from '../../../health_data/charts/Summary';
import { useChartSelection } from '../../../health_data/charts/useChartSelection';
import type { LabTestTerm } from '../../../health_data/ontology/LabTestTerm';
import { rangeOfDay } from './factsOfDay';

/** Of the card that it fills. */
const WIDTH = DeviceWidth - 2 * 16;

interface ResultDataChartProps {
  term: LabTestTerm;
  /** "YYYY-MM-DD" */
  date: string;
  /** Those of the day, oldest first. */
  facts: readonly IndexFact[];
}

/** An index over one day. Above it stands the whole day, or what somebody has tapped. */
export function ResultDataChart({ term, date, facts }: ResultDataChartProps) {
  const { picked, chartProps } = useChartSelection<IndexFact>(false);
  const hasSelected = picked !== null && chartProps.hasSelected;
  const [start, end] = rangeOfDay(date);
  const range = [start / 1000, end / 1000] as const;
  return (
    <View>
      <View style={styles.headline}>
        <View aria-hidden={hasSelected} style={[styles.summary, hasSelected && styles.replaced]}>
          <Summary dark term={term} visibleFacts={facts} timeRange={range} />
        </View>
        {hasSelected && (
          <View style={styles.flag}>
            <SelectionFlag
              dark
              width={WIDTH}
              data={computeFlagData(picked.place)}
              at={picked.datum.at}
              timeScale="day"
              range={range}
            />
          </View>
        )}
      </View>
      <IndexTimeChart
        {...chartProps}
        term={term}
        records={facts}
        timeScale="day"
        width={WIDTH}
        scrollEnabled={false}
        showNormalRange={false}
        labelColor="#FFFFFF99"
        gridColor="#FFFFFF4D"
        selectedLineColor="#FFFFFF4D"
        pointColor="white"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  headline: { paddingBottom: 8 },
  // In line with what else is in the card.
  summary: { marginLeft: -8 },
  // It keeps its place, so that the chart does not move under the finger.
  replaced: { opacity: 0 },
  flag: { position: 'absolute', left: 0, right: 0, bottom: 8 },
});
