import { StyleSheet, Text, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { DataText, DataUnitText, Footnote1TextV2, Title2TextV2 } from '../../common/components/text/typography';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { isNormalReading } from './readingFacts';

interface ReadingValueProps {
  record: ResultDataRecord;
  title: string;
  text: string;
  unit: string;
  /** What is normal, in words. */
  norms: readonly (readonly [name: string, range: string])[];
  /** What else is out of its range: that, too, colours the value. */
  alarm?: string;
  /** Lets people correct it. */
  onPress: () => void;
}

/** What was measured, beside its name. */
export function ReadingValue({ record, title, text, unit, norms, alarm, onPress }: ReadingValueProps) {
  const color = isNormalReading(record) ? 'gray' : 'alert';
  return (
    <>
      <View style={styles.row}>
        <Title2TextV2 style={styles.title}>{title}</Title2TextV2>
        <Button accessibilityLabel={`${text} ${unit}，修改`} hitSlop={8} style={styles.value} onPress={onPress}>
          <DataText color={color}>{text}</DataText>
          <DataUnitText color={color}>{unit}</DataUnitText>
          <Icon icon={IconNames.EDIT} size={16} color="gray50" />
        </Button>
      </View>
      <View>
        {norms.map(([name, range]) => (
          <Footnote1TextV2 key={name} color="gray70">
            {name} <Text numberOfLines={1}>{range}</Text>
          </Footnote1TextV2>
        ))}
        {alarm && <Footnote1TextV2 color="alert">{alarm}</Footnote1TextV2>}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
});
