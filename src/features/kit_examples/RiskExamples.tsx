/*
 * Draws dashboard cards for nine made-up indices and risks, then a full page for four of them.
 * Cards and pages read the same objects, so a change to an entry shows in both. The id of a page
 * is the entry's key in `risks`.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import type { Navigation } from '../../navigation/routeTypes';
import { RiskDashboardCards } from '../evaluations/risks/shared/RiskDashboardCards';
import { RiskPage } from '../evaluations/risks/shared/RiskPage';

/**
 * Wraps bare numbers as a history: points(3, 5) gives [{ point: 3 }, { point: 5 }].
 */
const points = (...values: number[]) => values.map((point) => ({ point }));
const suggestion = '每天喝够八杯水，不要憋尿。一周后再测一次，看看有没有变化。';

/**
 * Entries leave out fields on purpose of variety: those with a negative grade have no state or
 * suggestion, and some lack a point or a history. Code that reads them has to cope with each gap.
 * The hydration history ends in 72, equal to its point.
 */
const risks = {
  hydration: {
    name: '水分',
    explain: '身体里的水够不够用。',
    grade: 3,
    point: 72,
    state: '水分充足',
    suggestion,
    history: points(58, 64, 61, 70, 72),
  },
  vc: { name: '维生素C', explain: '新鲜蔬果带来的保护。', grade: -1, point: 0, history: points(3, 5, 4) },
  vitality: { name: '活力', explain: '身体恢复得好不好。', grade: -2, point: 0 },
  fat_burning: { name: '燃脂', explain: '身体在用多少脂肪。', grade: 1, point: 35, state: '燃脂偏慢', suggestion },
  urinary_infection: { name: '泌尿感染', explain: '细菌进入泌尿道，会让人尿频、尿痛。', grade: 5, state: '风险很高', suggestion },
  fatigue_kidney: { name: '肾脏疲劳', explain: '肾脏整天过滤血液，也会累。', grade: 3, state: '需要留意', suggestion },
  glucose: { name: '糖代谢', explain: '身体怎样使用吃进去的糖。', grade: 1, state: '状态良好', suggestion },
  liver_metabolism: { name: '肝代谢', explain: '肝脏怎样处理身体的废物。', grade: -2 },
  lithangiuria: { name: '尿路结石', explain: '喝水太少时，尿里的盐会结成小石头。', grade: 0 },
};

/**
 * Grades 5, 3, 1 and -2, so no two pages share one.
 */
const { urinary_infection, fatigue_kidney, glucose, liver_metabolism } = risks;

/** What the server does not assess yet: all indices and risks, and a page in each colour. */
export function RiskExamples() {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={styles.examples}>
      <RiskDashboardCards riskDashboardForm={{ controls: [{ risks }] }} navigation={navigation} />
      {Object.entries({ urinary_infection, fatigue_kidney, glucose, liver_metabolism }).map(([id, risk]) => (
        <View key={id} style={styles.page}>
          <RiskPage riskId={id} risk={risk} navigation={navigation} />
        </View>
      ))}
    </View>
  );
}

/**
 * Each page gets a fixed height of 600, since the examples stand below one another in a scrolling
 * column that sets no height itself.
 */
const styles = StyleSheet.create({
  examples: { gap: 16, width: '100%', paddingTop: 16, backgroundColor: '#F7F7F7' },
  page: { height: 600 },
});
