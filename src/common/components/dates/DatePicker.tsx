import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../controls/Button';
import { MainButton } from '../controls/MainButton';
import { SlidableModal } from '../sheets/SlidableModal';
import { Title2TextV2 } from '../typography';
import { choicesNear, dayOf, timeOf, yearsBeforeToday } from './calendarDays';
import { DateWheels } from './DateWheels';

interface DatePickerProps {
  visible: boolean;
  title?: string;
  /** Where the wheels start. Of this time, the limits and the answer, the UTC day counts. */
  value: Date;
  earliest?: Date;
  latest?: Date;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
}

const OLDEST_AGE = 120;

/** Asks for a day of the past in a sheet at the bottom. */
export const DatePicker = ({ visible, onCancel, ...props }: DatePickerProps) => (
  <SlidableModal visible={visible} onClose={onCancel} onBack={onCancel}>
    <Picker {...props} onCancel={onCancel} />
  </SlidableModal>
);

function Picker({
  title = '选择日期',
  value,
  earliest = yearsBeforeToday(OLDEST_AGE),
  latest = yearsBeforeToday(0),
  onConfirm,
  onCancel,
}: Omit<DatePickerProps, 'visible'>) {
  // Kept as it was asked for, so that the 31st comes back once the wheels have passed a shorter month.
  const [wanted, setWanted] = useState(() => dayOf(value));
  const choices = choicesNear(wanted, dayOf(earliest), dayOf(latest));
  return (
    <View style={styles.picker}>
      <Title2TextV2 style={styles.title}>{title}</Title2TextV2>
      <DateWheels {...choices} onChoose={(part) => setWanted({ ...wanted, ...part })} />
      <MainButton title="确定" style={styles.confirm} onPress={() => onConfirm(timeOf(choices.nearest))} />
      <Button style={styles.cancel} onPress={onCancel}>
        <Title2TextV2 color="gray70">取消</Title2TextV2>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { paddingHorizontal: 28, paddingBottom: 16 },
  title: { marginBottom: 16, textAlign: 'center' },
  confirm: { marginTop: 24 },
  cancel: { minHeight: 52, marginTop: 4 },
});
