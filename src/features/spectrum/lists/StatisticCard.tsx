/*
 * Sums up one category on a card that can be pressed. It takes one of three forms: a plain entry
 * with an arrow when there are no counts, a dimmed one with a status text when no item has valid
 * data, and otherwise the total with a column for each count. The lists of counts, labels and
 * colours are matched by position, so they must keep the same order.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BigDataText, BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { STATISTIC_STATE_MAP, type SpectrumStatistic } from '../spectrumData';

/**
 * The same tints as dangerous, good and unknown have in levels.ts.
 */
const COUNT_COLORS = ['#FA6B6B', '#00DCCA', '#C5CBCB'];

interface StatisticCardProps {
  category: string;
  statistic: SpectrumStatistic[keyof SpectrumStatistic];
  onPress: () => void;
}

/** How many items of a category are well, and how many are not. */
export function StatisticCard({ category, statistic, onPress }: StatisticCardProps) {
  const { colors } = useTheme();
  const { name, icon, statisticList: counts, statisticTypeList: labels = [], statisticLength: length = 0 } = statistic;
  // An empty list means that this category is not counted, which is different from counts that are
  // all 0.
  const isCounted = counts.length > 0;
  // The third count is of items without valid data. With 12 items, counts of 0, 0 and 12 leave
  // nothing to show, while 2, 7 and 3 do.
  const hasValidData = length > 0 && counts[2] !== length;
  // A card without counts stays white, as it has no data to lack.
  const color = hasValidData || !isCounted ? 'white' : 'white50';
  return (
    <Button style={[styles.card, { backgroundColor: colors.white10 }]} onPress={onPress}>
      <View style={styles.head}>
        <Icon icon={icon} size={20} color={color} />
        <Title3TextV2 color={color} style={styles.name}>
          {name}
        </Title3TextV2>
        {isCounted ? (
          <BodyTextV2 color="white50">{hasValidData ? `共${length}项` : STATISTIC_STATE_MAP[category]}</BodyTextV2>
        ) : (
          <Icon icon={IconNames.FORWARD} size={16} color="white50" />
        )}
      </View>
      {isCounted && hasValidData && (
        <View style={styles.counts}>
          {counts.map((count, kind) => (
            <View key={kind} style={styles.count}>
              <View style={styles.figure}>
                <BigDataText color={COUNT_COLORS[kind]}>{count}</BigDataText>
                <Footnote1TextV2 color={COUNT_COLORS[kind]}>项</Footnote1TextV2>
              </View>
              <Footnote1TextV2 color="white50">{labels[kind]}</Footnote1TextV2>
            </View>
          ))}
        </View>
      )}
    </Button>
  );
}

/**
 * The columns share the width equally, however many digits their counts have.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'stretch', gap: 16, padding: 16, borderRadius: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  counts: { flexDirection: 'row' },
  count: { flex: 1, alignItems: 'center', gap: 4 },
  figure: { flexDirection: 'row', alignItems: 'flex-end', gap: 2 },
});
