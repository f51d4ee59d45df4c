import { useState } from 'react';

import { choicesNear, dayOf, timeOf, yearsBeforeToday } from './calendarDays';
import { DateWheels } from './DateWheels';
import { inSheet, PickerSheet } from './PickerSheet';

interface DatePickerProps {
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
export const DatePicker = inSheet(Picker);

function Picker({
  title = '选择日期',
  value,
  earliest = yearsBeforeToday(OLDEST_AGE),
  latest = yearsBeforeToday(0),
  onConfirm,
  onCancel,
}: DatePickerProps) {
  // Kept as it was asked for, so that the 31st comes back once the wheels have passed a shorter month.
  const [wanted, setWanted] = useState(() => dayOf(value));
  const choices = choicesNear(wanted, dayOf(earliest), dayOf(latest));
  return (
    <PickerSheet title={title} onConfirm={() => onConfirm(timeOf(choices.nearest))} onCancel={onCancel}>
      <DateWheels {...choices} onChoose={(part) => setWanted({ ...wanted, ...part })} />
    </PickerSheet>
  );
}
