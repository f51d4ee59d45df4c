/*
 * Sets wheels for year, month and day side by side. Each reports only its own part, so the owner
 * of the wanted day has to merge it with the other two.
 */
import type { CalendarDay, choicesNear } from './calendarDays';
import { NumberWheel, WheelRow } from './NumberWheels';

type DateWheelsProps = ReturnType<typeof choicesNear> & { onChoose: (part: Partial<CalendarDay>) => void };

export const DateWheels = ({ nearest, years, months, days, onChoose }: DateWheelsProps) => (
  <WheelRow>
    <NumberWheel unit="年" flex={4} numbers={years} value={nearest.year} onChange={(year) => onChoose({ year })} />
    <NumberWheel unit="月" flex={3} numbers={months} value={nearest.month} onChange={(month) => onChoose({ month })} />
    <NumberWheel unit="日" flex={3} numbers={days} value={nearest.day} onChange={(day) => onChoose({ day })} />
  </WheelRow>
);
