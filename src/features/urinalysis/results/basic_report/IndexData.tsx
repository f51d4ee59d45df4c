/*
 * Lists the values of a report under a decorated heading: derived values first, then a dotted
 * rule, a banner with the count of abnormal indices, and the remaining indices. readBasicReport
 * has already sorted the items into these groups, so nothing is filtered here. Rows after the rule
 * get a press handler and derived ones do not, which IndexRowView takes as the sign to draw them
 * plain.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { Title2TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { LabTestTerm } from '../../../../health_data/ontology/LabTestTerm';
import { Drawing } from '../../../../platform/views/Drawing';
import { countOf, type readBasicReport, type ReportItem } from './basicReport';
import { IndexRowView } from './IndexRowView';

interface IndexDataProps {
  /**
   * Taken from the return type of readBasicReport, so a change to these parts there shows up here
   * as a type error.
   */
  report: Pick<ReturnType<typeof readBasicReport>, 'derived' | 'indices' | 'indexCount'>;
  title?: string;
  /**
   * Receives the term of the pressed row; derived rows never call it.
   */
  onPress: (term: LabTestTerm) => void;
}

/** The measured values behind the report. */
export function IndexData({ report: { derived, indices, indexCount }, title, onPress }: IndexDataProps) {
  const { colors } = useTheme();
  return (
    <View>
      <View style={styles.heading}>
        <View style={StyleSheet.absoluteFill}>
          <Drawing viewBox="0 0 344 72" body={waves} color={colors.main} />
        </View>
        <Icon icon={IconNames.REPORT_DATA} size={24} />
        <Title2TextV2 accessibilityRole="header">{title}</Title2TextV2>
      </View>
      {derived.map((row, index) => (
        <IndexRowView key={index} row={row} />
      ))}
      <View style={[styles.rule, { borderTopColor: colors.lineGray }]} />
      {indexCount && <IndexCount item={indexCount} />}
      {indices.map((row, index) => (
        <IndexRowView key={index} row={row} onPress={() => onPress(row.term)} />
      ))}
    </View>
  );
}

/**
 * A count of 3 shows "3" followed by the item's own text in the alert colour, while 0 shows the
 * fixed all-clear text in green.
 */
function IndexCount({ item }: { item: ReportItem }) {
  const count = countOf(item);
  // The item can exist without a readable count. No banner is drawn then, since the all-clear text
  // would claim something the report did not say.
  if (count === undefined) return null;
  return (
    <View style={[styles.count, { backgroundColor: count > 0 ? 'rgba(242,113,65,0.1)' : 'rgba(28,174,129,0.1)' }]}>
      <Title3TextV2 style={styles.name}>{item.name}</Title3TextV2>
      <Title3TextV2 color={count > 0 ? 'alert' : 'main'}>
        {count > 0 ? `${count}${item.text ?? ''}` : '未发现异常指标'}
      </Title3TextV2>
    </View>
  );
}

/**
 * Painted through currentColor, so the theme colour given to Drawing reaches both the fill and the
 * pulse lines.
 */
const waves =
  '<path fill="currentColor" fill-opacity=".1" d="M12 0h320a12 12 0 0 1 12 12v34c-58 22-114 26-172 14S58 46 0 62V12A12 12 0 0 1 12 0z"/><path fill="none" stroke="currentColor" stroke-opacity=".3" stroke-width="2" stroke-linecap="round" d="M22 38h34l7-12 9 22 8-14h24M240 38h34l7-12 9 22 8-14h24"/>';

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 72 },
  rule: { borderTopWidth: 1, borderStyle: 'dotted' },
  count: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    marginVertical: 12,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  name: { flexGrow: 1 },
});
