/*
 * Draws one result as a row that can be ticked: a round mark on the left, and a card with the
 * time, a verdict and some of the measured values. The row keeps no state of its own. Whether it
 * is ticked comes in with the properties, and a press is merely reported to the owner, who hands
 * the new state back. As an observer it is drawn again when something observable that it read from
 * the record changes.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { elevation } from '../../../platform/elevation';

/** At least so many values show. */
const FACTS = 3;

interface ResultItemProps {
  record: ResultDataRecord;
  isSelected: boolean;
  onPress: () => void;
}

/** A result to tick, with all that stands out in it. */
export const ResultItem = observer(function ResultItem({ record, isSelected, onPress }: ResultItemProps) {
  const { colors } = useTheme();
  const facts = record.measuredFacts;
  // The count in the verdict, its colour and the order of the values below rest on this split by
  // `normal`.
  const abnormal = facts.filter(({ normal }) => !normal);
  // Shows when nothing is abnormal. A record without facts must not read as one without findings,
  // so it gets a text of its own.
  const normalText = facts.length ? '无异常' : '暂无数据';
  // Abnormal values come first and none of them is cut off; normal ones fill up what is left of
  // FACTS. With 1 abnormal and 5 normal the limit is max(3, 1) = 3, so 1 + 2 show. With 5 abnormal
  // it is 5, and no normal one shows.
  const shown = [...abnormal, ...facts.filter(({ normal }) => normal)].slice(0, Math.max(FACTS, abnormal.length));
  return (
    <Pressable accessibilityRole="checkbox" aria-checked={isSelected} style={styles.item} onPress={onPress}>
      <View
        style={[
          styles.tick,
          isSelected
            ? { borderColor: colors.main, backgroundColor: colors.main }
            : { borderColor: colors.lineGray, backgroundColor: colors.white },
        ]}
      >
        {isSelected && <Icon icon={IconNames.CHOSEN} size={16} color="white" />}
      </View>
      <View style={[styles.card, isSelected ? styles.selected : { backgroundColor: colors.mainGround }]}>
        <View style={styles.line}>
          <Title3TextV2>{dayjs(record.at).format('YYYY-MM-DD HH:mm')}</Title3TextV2>
          <Footnote1TextV2 color={abnormal.length ? 'alert' : 'gray50'}>
            {abnormal.length ? `${abnormal.length} 项异常` : normalText}
          </Footnote1TextV2>
        </View>
        <View style={styles.facts}>
          {shown.map((fact) => (
            <BodyTextV2 key={fact.termId} color={fact.normal ? 'gray70' : 'alert'}>{`${fact.name} ${fact.valueText}`}</BodyTextV2>
          ))}
        </View>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 6 },
  tick: { alignItems: 'center', justifyContent: 'center', width: 24, height: 24, borderWidth: 1, borderRadius: 12 },
  card: { flex: 1, gap: 8, padding: 16, borderRadius: 12 },
  selected: { backgroundColor: 'white', ...elevation(3) },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 12 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
});
