/*
 * Lists the indices that bear on a risk, one row each, with a value worded by valueText. The rows
 * draw and pass on the tap, while the list decides which panel an index belongs to and whether its
 * chart can be opened.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { Footnote1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { tableOf } from '../../../../ground/tableOf';
import type { Navigation } from '../../../../navigation/routeTypes';
import { latestRecordOf } from '../../latestRecordOf';
import type { RelevantIndex } from '../../spectrumData';

interface RelevantIndexListProps {
  relevant: readonly RelevantIndex[];
  navigation: Navigation;
}

/** Indices with their values. Each opens its chart. */
export const RelevantIndexList = withAppContext(['healthDataManager'])(function RelevantIndexList({
  healthDataManager,
  relevant,
  navigation,
}: RelevantIndexListProps & FromAppContext<'healthDataManager'>) {
  function open({ id, category, result_id: recordId = '' }: RelevantIndex) {
    // An ECG index has its records in a panel of its own, and the other categories share one.
    const pannelId = category === 'ecg' ? 'toilet_ecg' : 'fix_time_record';
    const { term } = latestRecordOf(id, healthDataManager, [pannelId]);
    // While the data is not loaded yet, a missing term proves nothing, so the chart is opened all
    // the same.
    if (!term && healthDataManager.state === 'loaded') return; // there is nothing to show
    // Passed as a function, so the panel is looked up when the collector is asked for and not at
    // the tap.
    const collector = () => healthDataManager.getPannelModel(pannelId)!.collector;
    navigation.navigate('IndexChart', { termId: id, collector, recordId });
  }
  return (
    <View>
      {relevant.map((index, place) => (
        <IndexRow key={index.id} index={index} isFirst={place === 0} onPress={() => open(index)} />
      ))}
    </View>
  );
});

interface IndexRowProps {
  index: RelevantIndex;
  isFirst: boolean;
  onPress: () => void;
}

function IndexRow({ index, isFirst, onPress }: IndexRowProps) {
  const { bigText, colors } = useTheme();
  const { name, scale, unit, is_normal } = index;
  // An empty text stands for no value: the row then shows the placeholder and no red mark,
  // whatever is_normal says.
  const value = valueText(index);
  const isNumber = scale === 'Qn';
  // The placeholder of a number stays small, unless the person has chosen big text.
  const isLarge = bigText || (isNumber && value);
  return (
    <Button style={[styles.row, !isFirst && { borderTopWidth: 1, borderColor: colors.lineGray2 }]} onPress={onPress}>
      {value && !is_normal && <Title3TextV2 color="alert">∗</Title3TextV2>}
      <Title3TextV2 numberOfLines={1} style={styles.name}>
        {name}
      </Title3TextV2>
      {isNumber && unit && <Footnote1TextV2 color="gray50">{`单位：${unit}`}</Footnote1TextV2>}
      <Title3TextV2 style={[styles.value, isLarge && styles.large, isNumber && value && styles.figure]}>
        {value || '暂无数据'}
      </Title3TextV2>
      <Icon icon={IconNames.FORWARD} size={16} color="gray30" />
    </Button>
  );
}

/** Whether there is an arrhythmia, a step with its meaning, or a number. */
function valueText({ id, scale, value }: RelevantIndex) {
  // A plain falsy check would lose a measured 0, which has to come out as "0".
  if (value === undefined || value === '') return '';
  // Comes before the scale, so that this index reads as yes or no whatever its scale is.
  if (id === 'ARR') return value === '-' ? '无' : '有';
  // "+-" becomes "+-弱阳性", and a step that is not in the table, such as "++", becomes "++阳性".
  return scale === 'Ord' ? `${value}${MEANINGS[value] ?? '阳性'}` : String(value);
}

const MEANINGS = tableOf({ '-': '阴性', '-+': '弱阳性', '+-': '弱阳性' });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-start', gap: 6, minHeight: 56 },
  name: { flexShrink: 1 },
  value: { marginLeft: 'auto', fontSize: 14 },
  large: { fontSize: 22, lineHeight: 30 },
  figure: { fontFamily: 'DIN Pro' },
});
