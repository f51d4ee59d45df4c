import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Wheel } from '../../../platform/views/Wheel';
import { useTheme } from '../theme';
import { UnScaleText } from '../UnScaleText';
import type { CalendarDay, choicesNear } from './calendarDays';

type DateWheelsProps = ReturnType<typeof choicesNear> & { onChoose: (part: Partial<CalendarDay>) => void };

const ROW_HEIGHT = 48;
const ROWS_AROUND = 2;

/** One wheel for the year, one for the month and one for the day. */
export function DateWheels({ nearest, years, months, days, onChoose }: DateWheelsProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.wheels}>
      <View style={[styles.band, { backgroundColor: colors.lightGray }]} />
      <NumberWheel unit="年" numbers={years} value={nearest.year} onChange={(year) => onChoose({ year })} />
      <NumberWheel unit="月" numbers={months} value={nearest.month} onChange={(month) => onChoose({ month })} />
      <NumberWheel unit="日" numbers={days} value={nearest.day} onChange={(day) => onChoose({ day })} />
    </View>
  );
}

interface NumberWheelProps {
  unit: string;
  numbers: number[];
  value: number;
  onChange: (value: number) => void;
}

const NumberWheel = ({ unit, numbers, value, onChange }: NumberWheelProps) => (
  <View style={unit === '年' ? styles.wide : styles.narrow}>
    <Wheel
      label={unit}
      valueText={`${value}${unit}`}
      index={numbers.indexOf(value)}
      onChange={(index) => onChange(numbers[index]!)}
      rowHeight={ROW_HEIGHT}
      rowsAround={ROWS_AROUND}
    >
      {numbers.map((number) => (
        <Row key={number} text={`${number}${unit}`} chosen={number === value} />
      ))}
    </Wheel>
  </View>
);

/** Remembered, because a wheel that turns fast would draw a hundred of them again with every step. */
const Row = memo(function Row({ text, chosen }: { text: string; chosen: boolean }) {
  const { bigText, colors } = useTheme();
  const ink = chosen ? styles.chosen : { color: colors.gray35 };
  return (
    <UnScaleText numberOfLines={1} style={[styles.row, { fontSize: bigText ? 24 : 20 }, ink]}>
      {text}
    </UnScaleText>
  );
});

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row' },
  band: {
    position: 'absolute',
    top: ROWS_AROUND * ROW_HEIGHT,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderRadius: 14,
    pointerEvents: 'none',
  },
  wide: { flex: 4 },
  narrow: { flex: 3 },
  row: { height: ROW_HEIGHT, lineHeight: ROW_HEIGHT, textAlign: 'center', fontVariant: ['tabular-nums'] },
  chosen: { color: 'black', fontWeight: '600' },
});
