import dayjs from 'dayjs';
import { clock } from '../../ground/clock';

/** Toilets and the server write a time of day as HHmm. */
export const isDayTime = (time: string) => /^\d{4}$/.test(time);

export const showDayTime = (time: string) => `${time.slice(0, 2)}:${time.slice(2)}`;

const twoDigits = (part: number) => String(part).padStart(2, '0');

/** So many minutes after midnight. Those beyond the day count on, as in "2430". */
export const dayTime = (minutes: number) => twoDigits(Math.floor(minutes / 60)) + twoDigits(minutes % 60);

export const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(2));

export const dayTimeOf = (date: Date) => dayTime(date.getHours() * 60 + date.getMinutes());

/** Today at that time; at midnight when it is none. */
export const todayAt = (time: string) =>
  dayjs(clock.today)
    .minute(isDayTime(time) ? minutesOf(time) : 0)
    .toDate();
