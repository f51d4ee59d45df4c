/*
 * Draws the disease risks of a report: a heading with the number found, then one row for each
 * risk. The grade of a risk steers its row, from the ink and the warning icon to the advice and
 * the line beneath. Tapping a name passes its explanation to onExplain, and showing it is left to
 * the owner.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, HeadTextV2, Title3TextV2, Title4TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { countOf, type ReportItem } from './basicReport';
import type { Explanation } from './ExplanationPopup';
import { SectionHeading } from './SectionHeading';

interface DiseaseRisksProps {
  summary: ReportItem;
  risks: readonly ReportItem[];
  onExplain: (explanation: Explanation) => void;
}

/** What the values may point to, and what to do then. */
export function DiseaseRisks({ summary, risks, onExplain }: DiseaseRisksProps) {
  const { colors } = useTheme();
  // Three cases are kept apart: 0 shows "未发现风险", 2 shows "发现2项" and then "风险", and a missing count
  // shows neither, so that an unknown number does not read as no risk.
  const count = countOf(summary);
  return (
    <View>
      <SectionHeading icon={IconNames.REPORT_RISK} name={summary.name}>
        {count === 0 && '未发现风险'}
        {Boolean(count) && <Title4TextV2 color="alert">{`发现${count}项`}</Title4TextV2>}
        {Boolean(count) && '风险'}
      </SectionHeading>
      {risks.map((risk, index) => {
        // A line separates rows below grade 2 from the next one, and a missing grade counts as 0
        // here. Grades 1, 2, 1 give a line under the first row only: the second has too high a
        // grade and the third is the last.
        const hasRule = (risk.grade ?? 0) < 2 && index < risks.length - 1;
        const rule = { borderBottomColor: colors.lineGray, borderBottomWidth: hasRule ? StyleSheet.hairlineWidth : 0 };
        return (
          <View key={index} style={rule}>
            <RiskRow risk={risk} onExplain={() => onExplain({ title: risk.name, text: risk.explain })} />
          </View>
        );
      })}
    </View>
  );
}

function RiskRow({ risk: { name, state, grade = 0, suggestion }, onExplain }: { risk: ReportItem; onExplain: () => void }) {
  const { colors } = useTheme();
  // Grade 2 gets the 'sub' ink and, if there is a suggestion, the advice box. Grade 3 gets both
  // the 'alert' ink and the high-risk icon, and the same box. Grade 1 stays grey and shows no
  // advice even if it has a suggestion.
  const ink = grade === 1 ? 'gray35' : grade === 2 ? 'sub' : 'alert';
  return (
    <>
      <View style={styles.row}>
        <Button style={styles.name} onPress={onExplain}>
          <HeadTextV2>{name}</HeadTextV2>
          <Icon icon={IconNames.REPORT_ABOUT} size={16} color="gray35" />
        </Button>
        {grade > 2 && <Icon icon={IconNames.REPORT_RISK_HIGH} size={20} color="alert" />}
        <Title3TextV2 color={ink}>{state}</Title3TextV2>
      </View>
      {grade >= 2 && suggestion && (
        <View style={[styles.advice, { backgroundColor: colors.mainGround }]}>
          <Title4TextV2>建议</Title4TextV2>
          <BodyTextV2 color="gray70">{suggestion}</BodyTextV2>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 52 },
  name: { flex: 1, flexDirection: 'row', justifyContent: 'flex-start', gap: 6, minHeight: 44 },
  advice: { marginBottom: 12, padding: 12, borderRadius: 12, gap: 4 },
});
