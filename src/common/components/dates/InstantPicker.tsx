import { DatePicker } from './DatePicker';
import { DayAndTimePicker } from './DayAndTimePicker';
import { TimePicker } from './TimePicker';

interface Question {
  visible: boolean;
  title?: string;
  value: Date;
  onConfirm: (instant: Date) => void;
  onCancel: () => void;
}

/** What of the instant is asked for. The rest stays as it is. */
type Part = { mode: 'date' | 'time'; earliest?: Date; latest?: Date } | { mode: 'datetime'; earliest: Date; latest: Date };

/** Asks when something was: the day, the time of day, or both at once, on the phone's own calendar and clock. */
export function InstantPicker({ onConfirm, ...props }: Question & Part) {
  if (props.mode === 'datetime') return <DayAndTimePicker {...props} onConfirm={onConfirm} />;
  if (props.mode === 'time') return <TimePicker {...props} onConfirm={onConfirm} />;

  const { value, earliest, latest } = props;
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
