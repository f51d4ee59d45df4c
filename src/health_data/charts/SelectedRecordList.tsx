import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { BodyTextV2, DataUnitText, Footnote1TextV2, Title2TextV2, Title3TextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { levelColor } from './chartColors';
import { valueText } from './flagData';
import type { IndexFact } from './indexFacts';

interface SelectedRecordListProps {
  /** What stands at the picked place. */
  records: readonly IndexFact[];
  /** Of the newest record of all. */
  latestId?: string;
  chosen: IndexFact | null;
  onSelect: (fact: IndexFact) => void;
  openReport: (reportId: string) => void;
}

/** The values of a picked place, to choose one of them. */
export const SelectedRecordList = ({ records, latestId, chosen, onSelect, openReport }: SelectedRecordListProps) => (
  <View role="radiogroup" style={styles.list}>
    {records.map((fact) => {
      const { recordId, reportId } = fact;
      const isChosen = recordId === chosen?.recordId;
      return (
        <View key={recordId} style={styles.line}>
          <Row fact={fact} isLatest={recordId === latestId} isChosen={isChosen} onPress={() => onSelect(fact)} />
          {isChosen && reportId && (
            <Button style={styles.report} onPress={() => openReport(reportId)}>
              <Title3TextV2 color="main">前往报告</Title3TextV2>
            </Button>
          )}
        </View>
      );
    })}
  </View>
);

interface RowProps {
  fact: IndexFact;
  isLatest: boolean;
  isChosen: boolean;
  onPress: () => void;
}

function Row({ fact, isLatest, isChosen, onPress }: RowProps) {
  const { colors } = useTheme();
  const level = levelColor(fact.isNormal);
  const ink = isChosen ? 'white' : level;
  const Value = fact.term.scale === 'Ord' ? Title3TextV2 : Title2TextV2;
  return (
    <Button
      role="radio"
      aria-checked={isChosen}
      style={[styles.row, { backgroundColor: isChosen ? level : colors.lightGray }]}
      onPress={onPress}
    >
      {isLatest && (
        <View style={[styles.latest, { backgroundColor: isChosen ? colors.white30 : colors.gray10 }]}>
          <Footnote1TextV2 color={isChosen ? 'white' : 'gray70'}>最新</Footnote1TextV2>
        </View>
      )}
      <BodyTextV2 color={isChosen ? 'white' : 'gray70'} style={styles.time}>
        {dayjs(fact.at).format('M月DD日 HH:mm')}
      </BodyTextV2>
      <Value color={ink}>{valueText(fact)}</Value>
      {fact.term.unit && <DataUnitText color={ink}>{fact.term.unit}</DataUnitText>}
    </Button>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  row: { flex: 1, flexDirection: 'row', gap: 8, minHeight: 48, paddingVertical: 8, paddingHorizontal: 12, borderRadius: 12 },
  latest: { paddingHorizontal: 6, borderRadius: 8 },
  time: { flex: 1 },
  report: { minHeight: 44 },
});
