import { useState } from 'react';

import { range } from './calendarDays';
import { NumberWheel, WheelRow } from './NumberWheels';
import { inSheet, PickerSheet } from './PickerSheet';

interface TimePickerProps {
  title?: string;
  /** Where the wheels start. The answer is the same day at the chosen time, on the phone's own clock. */
  value: Date;
  onConfirm: (time: Date) => void;
  onCancel: () => void;
}

const HOURS = range(0, 23);
const MINUTES = range(0, 59);

/** Asks for a time of day in a sheet at the bottom. */
export const TimePicker = inSheet(Picker);

function Picker({ title = '选择时间', value, onConfirm, onCancel }: TimePickerProps) {
  const [hour, setHour] = useState(value.getHours());
  const [minute, setMinute] = useState(value.getMinutes());

  function confirm() {
    const chosen = new Date(value);
    chosen.setHours(hour, minute);
    onConfirm(chosen);
  }

  return (
    <PickerSheet title={title} onConfirm={confirm} onCancel={onCancel}>
      <WheelRow>
        <NumberWheel unit="时" digits={2} numbers={HOURS} value={hour} onChange={setHour} />
        <NumberWheel unit="分" digits={2} numbers={MINUTES} value={minute} onChange={setMinute} />
      </WheelRow>
    </PickerSheet>
  );
}
