import { dayTime, minutesOf, showDayTime } from '../dayTime';
import type { ToiletDevice } from '../ToiletDevice';
import type { AutoTestTime } from '../toiletRecords';

/** The time that the person has set on this toilet. */
export const ownTimeOn = ({ autoTestTimes, session }: ToiletDevice) => autoTestTimes.find(({ uid }) => uid === session.uid);

/** A time that goes on past midnight ends later than 24:00. */
const endOf = ({ testing_time, duration }: AutoTestTime) => dayTime(minutesOf(testing_time) + duration);

const showRange = (start: string, end: string) => `${showDayTime(start)} ~ ${showDayTime(end)}`;

export const showTestTime = (time: AutoTestTime) => showRange(time.testing_time, endOf(time));

/** When the toilet is taken. Times that follow each other without a gap show as one. */
export function takenRanges(times: readonly AutoTestTime[]) {
  const ranges: { start: string; end: string }[] = [];
  for (const time of [...times].sort((one, other) => Number(one.testing_time) - Number(other.testing_time))) {
    const last = ranges.at(-1);
    if (last?.end === time.testing_time) last.end = endOf(time);
    else ranges.push({ start: time.testing_time, end: endOf(time) });
  }
  return ranges.map(({ start, end }) => showRange(start, end));
}
