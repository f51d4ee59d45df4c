import { DatePicker } from './DatePicker';
import { TimePicker } from './TimePicker';

interface InstantPickerProps {
  visible: boolean;
  /** What of the instant is asked for. The rest stays as it is. */
  mode: 'date' | 'time';
  value: Date;
  earliest?: Date;
  latest?: Date;
  onConfirm: (instant: Date) => void;
  onCancel: () => void;
}

/** Asks when something was: first the day, then the time of day, both on the phone's own calendar and clock. */
export function InstantPicker({ mode, value, earliest, latest, onConfirm, ...props }: InstantPickerProps) {
  if (mode === 'time') return <TimePicker {...props} value={value} onConfirm={onConfirm} />;

  function confirm(day: Date) {
    const chosen = new Date(value);
    chosen.setFullYear(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate());
    onConfirm(chosen);
  }
  return (
    <DatePicker
      {...props}
      value={ownDay(value)}
      earliest={earliest && ownDay(earliest)}
      latest={latest && ownDay(latest)}
      onConfirm={confirm}
    />
  );
}

/** The day that the phone's calendar shows, in the way in which the date picker counts days. */
const ownDay = (time: Date) => new Date(Date.UTC(time.getFullYear(), time.getMonth(), time.getDate()));
