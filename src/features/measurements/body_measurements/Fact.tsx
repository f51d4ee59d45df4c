import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataText, DataUnitText, Footnote1TextV2 } from '../../../common/components/text/typography';
import type { LabTestTerm } from '../../../health_data/ontology/LabTestTerm';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';

/** A value under its name. */
export const Fact = ({ term, value }: { term: LabTestTerm; value: ReactNode }) => (
  <View>
    <Footnote1TextV2 color="gray70">{term.name}</Footnote1TextV2>
    <View style={styles.value}>
      <DataText>{value}</DataText>
      {term.unit && <DataUnitText>{term.unit}</DataUnitText>}
    </View>
  </View>
);

/** Values in a row, apart from each other. */
export const FactsContainer = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

export const FactsOf = ({ record }: { record: ResultDataRecord }) => (
  <FactsContainer>
    {record.labTestFacts.map(({ term, valueText }) => (
      <Fact key={term.id} term={term} value={valueText} />
    ))}
  </FactsContainer>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 16, rowGap: 8 },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: 4, marginTop: 4 },
});
