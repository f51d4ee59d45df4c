import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Wheel } from '../../../platform/views/Wheel';
import { UnScaleText } from '../text/UnScaleText';
import { useTheme } from '../theme';

const ROW_HEIGHT = 48;
const ROWS_AROUND = 2;

/** Wheels beside each other, over the band that marks what is chosen. */
export function WheelRow({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={styles.wheels}>
      <View style={[styles.band, { backgroundColor: colors.lightGray }]} />
      {children}
    </View>
  );
}

interface NumberWheelProps {
  /** Stands behind each number, and names the wheel. */
  unit: string;
  numbers: readonly number[];
  value: number;
  onChange: (value: number) => void;
  /** The share of the row's width. */
  flex?: number;
  /** Numbers are written with at least so many digits. */
  digits?: number;
}

export const NumberWheel = ({ unit, digits = 1, ...props }: NumberWheelProps) => (
  <TextWheel {...props} label={unit} textOf={(number) => String(number).padStart(digits, '0') + unit} />
);

interface TextWheelProps extends Omit<NumberWheelProps, 'unit' | 'digits'> {
  label: string;
  textOf: (number: number) => string;
}

/** For numbers that people know by other words, as the days before today. */
export const TextWheel = ({ label, textOf, numbers, value, onChange, flex = 1 }: TextWheelProps) => (
  <View style={{ flex }}>
    <Wheel
      label={label}
      valueText={textOf(value)}
      index={numbers.indexOf(value)}
      onChange={(index) => onChange(numbers[index]!)}
      rowHeight={ROW_HEIGHT}
      rowsAround={ROWS_AROUND}
    >
      {numbers.map((number) => (
        <Row key={number} text={textOf(number)} chosen={number === value} />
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
  row: { height: ROW_HEIGHT, lineHeight: ROW_HEIGHT, textAlign: 'center', fontVariant: ['tabular-nums'] },
  chosen: { color: 'black', fontWeight: '600' },
});
