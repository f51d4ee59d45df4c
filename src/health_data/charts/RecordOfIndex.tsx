import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadTextV2 } from '../../common/components/text/typography';
import { formatCalendar } from '../../ground/dates';
import type { LabTestTerm } from '../ontology/LabTestTerm';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { LifeRecord } from '../tags/LifeRecord';
import { NormalRange } from './NormalRange';

interface RecordOfIndexProps {
  record: ResultDataRecord;
  /** The index whose normal range shows. */
  term: LabTestTerm;
}

/** What is normal for a value, and what mattered when it was measured. */
export const RecordOfIndex = observer(function RecordOfIndex({ record, term }: RecordOfIndexProps) {
  return (
    <View style={styles.record}>
      <NormalRange term={term} />
      <LifeRecord
        record={record}
        tagColor="main"
        title={
          <View style={styles.row}>
            <HeadTextV2>行为记录</HeadTextV2>
            <BodyTextV2 color="gray50">{formatCalendar(record.at)}</BodyTextV2>
          </View>
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  record: { padding: 16, gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
