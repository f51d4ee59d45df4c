/*
 * Draws one index over a day: a chart, the latest value below it, and a card with the lowest and
 * highest value. The term comes from the vocabulary of the first record, and factsOfDay picks the
 * matching facts out of the list; chart and rows all build on these two.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { useTheme } from '../../../common/components/theme';
import { clock } from '../../../ground/clock';
import { LabTestTerm } from '../../../health_data/ontology/LabTestTerm';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { factsOfDay } from './factsOfDay';
import { RecordListSection } from './RecordListSection';
import { ResultDataChart } from './ResultDataChart';
import { Row, RowCard } from './Row';

interface IndexOfDayProps {
  title: string;
  termId: string;
  /** In place of the unit that the vocabulary gives. */
  unit?: string;
  date: string;
  list: readonly ResultDataRecord[];
}

/** How one index went through a day. */
export const IndexOfDay = observer(function IndexOfDay({ title, termId, unit, date, list }: IndexOfDayProps) {
  const { colors } = useTheme();
  // An empty list has no first record and so no term. That case, like an unknown termId, ends with
  // the bare heading.
  const known = list[0]?.labTestTerms.getTerm(termId);
  if (!known) return <RecordListSection title={title}>{null}</RecordListSection>;

  // A changed unit goes into a new term, so the one in the vocabulary keeps its own. The facts
  // below get the same term, which keeps chart, facts and rows in one unit.
  const term = unit ? new LabTestTerm({ ...known.json, unit }) : known;
  const facts = factsOfDay(list, termId, date).map((fact) => ({ ...fact, term }));
  // Relies on the facts running from oldest to newest. Without facts it is undefined, and both
  // rows drop out.
  const latest = facts.at(-1);
  // Sorts as numbers, since the default order compares text and would put 100 before 98.
  const values = facts.map(({ value }) => Number(value)).sort((one, other) => one - other);
  // Values of 98, 72 and 110 give 72-110, and a single 72 gives just 72.
  const range = values.length > 1 ? `${values[0]}-${values.at(-1)}` : String(values[0]);
  return (
    <SafeScrollView contentContainerStyle={styles.content}>
      <RecordListSection title={title}>
        <View style={[styles.card, { backgroundColor: colors.white10 }]}>
          <ResultDataChart term={term} date={date} facts={facts} />
          {latest && (
            <View style={styles.latest}>
              <Row name={`最新${term.name} ${dayjs(latest.at).format('HH:mm')}`} value={latest.valueText} unit={term.unit} />
            </View>
          )}
        </View>
        {latest && (
          <RowCard>
            <Row name={date === clock.today ? '今日范围' : '范围'} value={range} unit={term.unit} />
          </RowCard>
        )}
      </RecordListSection>
    </SafeScrollView>
  );
});

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  card: { paddingTop: 16, borderRadius: 16 },
  latest: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 64,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
});
