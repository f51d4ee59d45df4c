import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, Title4TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { listOf, text } from '../../../../ground/readers';
import { Figure } from './Figure';
import { itemsOf, type MonitorEntry } from './monitorReport';
import { SectionHeading } from './SectionHeading';

/** Figures that stand out, each with its advice. */
export function UnitermCard({ entry }: { entry: MonitorEntry }) {
  const { colors } = useTheme();
  return (
    <Card title={entry.title}>
      {itemsOf(entry).map((item, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.figure}>
            <BodyTextV2>{item.title}</BodyTextV2>
            <Figure item={item} color="alert" />
          </View>
          <View style={[styles.line, { backgroundColor: colors.gray15 }]} />
          <BodyTextV2 color="gray70" style={styles.advice}>
            {item.suggestion}
          </BodyTextV2>
        </View>
      ))}
      {entry.suggestion && <Title4TextV2>{entry.suggestion}</Title4TextV2>}
    </Card>
  );
}

export const AdviceCard = ({ entry }: { entry: MonitorEntry }) => (
  <Card title="建议评价">
    {listOf(text)(entry.data)?.map((advice, index) => (
      <BodyTextV2 key={index} color="gray70" style={styles.justified}>
        {advice}
      </BodyTextV2>
    ))}
  </Card>
);

function Card({ title, children }: { title?: string; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.bloodPressureGround }]}>
      <SectionHeading title={title} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 12, padding: 16, borderRadius: 16 },
  row: { flexDirection: 'row', gap: 12 },
  figure: { flex: 1, gap: 4 },
  line: { width: StyleSheet.hairlineWidth },
  advice: { flex: 2, textAlign: 'justify' },
  justified: { textAlign: 'justify' },
});
