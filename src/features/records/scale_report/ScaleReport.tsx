import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { BodyTextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { LabTestFact } from '../../../health_data/ontology/LabTestFact';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { LevelBar } from './LevelBar';
import { scaleReportItems, type ScaleReportItem } from './scaleReportItems';

/** What a scale found in one weighing. A link can open it with anything for its facts. */
export default function ScaleReport({ navigation, route }: ScreenProps<'ScaleReport'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const { facts, resistance } = route.params ?? {};
  const items = scaleReportItems(Array.isArray(facts) ? facts.filter((fact) => fact instanceof LabTestFact) : [], resistance);

  if (!items.length) {
    return (
      <EmptyScreen dark picture={<Icon icon={IconNames.RECORD_EMPTY_SCALE!} size={120} color="white30" />} text="暂无数据" />
    );
  }
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.dark }} contentContainerStyle={styles.content}>
      {items.map((item, index) => (
        <BodyValue key={index} item={item} />
      ))}
    </SafeScrollView>
  );
}

function BodyValue({ item: { name, value, levels, alert } }: { item: ScaleReportItem }) {
  const { colors, levelColors } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.white10 }]}>
      <View style={styles.row}>
        <HeadTextV2 color="white75">{name}</HeadTextV2>
        <Title2TextV2 color={value === '暂无' ? 'white50' : 'white'}>{value}</Title2TextV2>
      </View>
      {levels.length > 0 && <LevelBar levels={levels} />}
      {alert && (
        <View style={[styles.alert, { backgroundColor: levelColors.dangerous }]}>
          <BodyTextV2 color="white">{alert}</BodyTextV2>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 12, gap: 8 },
  card: { borderRadius: 16, overflow: 'hidden', gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  alert: { marginHorizontal: -16, marginBottom: -16, paddingHorizontal: 16, paddingVertical: 10 },
});
