import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { Footnote1TextV2, Title1TextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { tableOf } from '../../../ground/tableOf';
import type { HealthDataManager } from '../../../health_data/HealthDataManager';
import type { Navigation } from '../../../navigation/routeTypes';
import { goDetail } from '../../spectrum/goDetail';
import type { AttentionCategory, AttentionItem } from '../../spectrum/HealthAttentionDataManager';
import { colorsOfLevel, heardAs, textWithoutValue } from '../../spectrum/levels';
import { BlurCircle } from '../../spectrum/shared/BlurCircle';
import { AttentionTrendLine } from './AttentionTrendLine';

/** The heavier, the further up in the list and in the trend. */
const ATTENTION_LEVEL_WEIGHTS = tableOf({
  unknown: 0,
  good: 0.2,
  alert: 0.4,
  poor: 0.6,
  dangerous: 0.8,
  high: 0.8,
  low: 0.2,
});

const weightOf = ({ level = '' }: { level?: string }) => ATTENTION_LEVEL_WEIGHTS[level] ?? 0;

const BASE_LINE = [{ y: 0, color: 'white' }];

interface AttentionCardListProps extends FromAppContext<'headLineManager'> {
  data: readonly AttentionItem[];
  id: AttentionCategory;
  /** They are the person's own, who may look at them closely. */
  isOwn: boolean;
  healthDataManager: HealthDataManager;
}

/** The worst first. */
export const AttentionCardList = withAppContext(['headLineManager'])(function AttentionCardList({
  data,
  id,
  isOwn,
  healthDataManager,
  headLineManager,
}: AttentionCardListProps) {
  const navigation = useNavigation<Navigation>();
  // What is followed comes without advice and the like, which the spectrum has. That can be older than the newest test.
  const detailsOf = ({ level, value, unit, state, ...item }: AttentionItem) => {
    const known = headLineManager.spectrumData[id]?.find((one) => one.id === item.id);
    return { ...known, ...item, level, value, unit, state };
  };
  return (
    <View style={styles.list}>
      {[...data]
        .sort((one, other) => weightOf(other) - weightOf(one))
        .map((item) => (
          <AttentionCard
            key={item.id}
            item={item}
            value={getValueText(item, id, healthDataManager)}
            onOpen={isOwn ? () => goDetail(navigation, detailsOf(item), id, healthDataManager) : undefined}
          />
        ))}
    </View>
  );
});

function AttentionCard({ item, value, onOpen }: { item: AttentionItem; value: string; onOpen?: () => void }) {
  const { colors } = useTheme();
  const { mainColor } = colorsOfLevel(item.level);
  const ValueText = Number.isNaN(Number(value)) ? Title2TextV2 : Title1TextV2;
  const trend = item.trend?.map((day) => ({ y: weightOf(day), color: colorsOfLevel(day.level).mainColor }));
  return (
    <Button disabled={!onOpen} style={[styles.card, { backgroundColor: colors.white10 }]} onPress={onOpen}>
      <View style={styles.row}>
        <BlurCircle color={mainColor} />
        <Title3TextV2 color="white" numberOfLines={1} style={styles.name}>
          {item.name}
        </Title3TextV2>
        {onOpen && (
          <>
            <Footnote1TextV2 color="white50">去详情</Footnote1TextV2>
            <Icon icon={IconNames.FORWARD} size={12} color="white50" />
          </>
        )}
      </View>
      <View style={styles.row}>
        <ValueText
          accessibilityLabel={heardAs(value, item.level)}
          color={mainColor}
          numberOfLines={1}
          style={[styles.name, ValueText === Title1TextV2 && styles.figure]}
        >
          {value}
        </ValueText>
        <AttentionTrendLine points={trend} hLines={BASE_LINE} />
      </View>
    </Button>
  );
}

function getValueText(
  { id, value, at, unit, state, level }: AttentionItem,
  category: AttentionCategory,
  { labTestTerms }: HealthDataManager,
) {
  const fact = category === 'facts' ? labTestTerms?.createFact(id, value, at, unit) : null;
  const measured = fact ? fact.valueText + fact.extraValueText : value;
  const shown = category === 'facts' ? measured : state;
  return shown ? String(shown) : textWithoutValue(level);
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  card: { alignItems: 'stretch', justifyContent: 'space-between', gap: 8, minHeight: 98, padding: 16, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  figure: { fontSize: 28, lineHeight: 34 },
});
