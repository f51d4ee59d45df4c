/*
 * Wraps the date picker so that its callers deal only in day strings.
 */
import { DatePicker } from '../../../common/components/dates/DatePicker';

const DEFAULT_DAY = '2000-01-01';

interface DayPickerProps {
  visible: boolean;
  title?: string;
  /** Where it starts. Days are written YYYY-MM-DD. */
  day?: string;
  onChoose: (day: string) => void;
  onCancel: () => void;
}

export function DayPicker({ day, onChoose, ...props }: DayPickerProps) {
  // A bare day is parsed as midnight UTC and toISOString also reads UTC, so '2024-03-05' comes
  // back unchanged.
  const asked = new Date(day || DEFAULT_DAY);
  // An unreadable day starts the picker at the default.
  const value = isNaN(asked.getTime()) ? new Date(DEFAULT_DAY) : asked;
  return <DatePicker {...props} value={value} onConfirm={(date) => onChoose(date.toISOString().slice(0, 10))} />;
}
