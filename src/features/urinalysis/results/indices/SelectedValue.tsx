import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { BigDataText, Footnote1TextV2, HeadTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { formatCalendar } from '../../../../ground/dates';
import { newestFactOf } from '../../../../health_data/charts/indexFacts';
import type { LabTestTerm } from '../../../../health_data/ontology/LabTestTerm';
import type { ResultDataRecord } from '../../../../health_data/result_data/ResultDataRecord';
import { LifeRecord } from '../../../../health_data/tags/LifeRecord';

interface SelectedValueProps {
  term: LabTestTerm;
  /** Nothing shows as long as it has not arrived, or without a value of the index. */
  record?: ResultDataRecord;
}

/** The value of an index in one result, and what mattered then. */
export const SelectedValue = observer(function SelectedValue({ term, record }: SelectedValueProps) {
  if (!record) return null;
  // What could not be measured has no place in the chart, but its text shows here.
  const fact = newestFactOf(record, term.id) ?? record.labTestFacts.find(({ termId }) => termId === term.id);
  if (!fact) return null;
  const { name, unit, normalRangeText } = term;
  const ink = fact.normal ? 'gray' : 'alert';
  return (
    <View style={styles.block}>
      <Footnote1TextV2 color="gray70">{formatCalendar(fact.at)}</Footnote1TextV2>
      <View style={styles.row}>
        <Title2TextV2 style={styles.name}>{name}</Title2TextV2>
        <View style={styles.value}>
          <BigDataText color={ink}>{fact.valueText}</BigDataText>
          {unit && <HeadTextV2 color={ink}>{unit}</HeadTextV2>}
          {fact.extraValueText && <HeadTextV2 color={ink}>{fact.extraValueText}</HeadTextV2>}
        </View>
      </View>
      {normalRangeText && <Footnote1TextV2 color="gray70">{`正常范围：${normalRangeText} ${unit}`.trim()}</Footnote1TextV2>}
      <LifeRecord record={record} tagColor="main" />
    </View>
  );
});

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingTop: 16, gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { flexGrow: 1 },
  value: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 6 },
});
