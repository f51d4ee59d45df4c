import { StyleSheet, View } from 'react-native';

import { computeFlagData } from '../../../health_data/charts/flagData';
import type { IndexFact } from '../../../health_data/charts/indexFacts';
import { IndexTimeChart } from '../../../health_data/charts/IndexTimeChart';
import { SelectionFlag } from '../../../health_data/charts/SelectionFlag';
import { Summary } from '../../../health_data/charts/Summary';
import { useChartSelection } from '../../../health_data/charts/useChartSelection';
import type { LabTestTerm } from '../../../health_data/ontology/LabTestTerm';
import { rangeOfDay } from './factsOfDay';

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
  const [start, end] = rangeOfDay(date);
  return (
    <View>
      <View style={styles.headline}>
        {picked && chartProps.hasSelected ? (
          <SelectionFlag
            dark
            data={computeFlagData(picked.place)}
            at={picked.datum.at}
            timeScale="day"
            range={[start / 1000, end / 1000]}
          />
        ) : (
          <Summary dark term={term} visibleFacts={facts} timeRange={[start / 1000, end / 1000]} />
        )}
      </View>
      <IndexTimeChart
        {...chartProps}
        term={term}
        records={facts}
        timeScale="day"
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

const styles = StyleSheet.create({ headline: { minHeight: 72, paddingBottom: 8 } });
