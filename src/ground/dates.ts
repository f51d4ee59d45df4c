import dayjs from 'dayjs';
import { clock } from './clock';

const TIME = 'HH:mm';

/** The day of a time as servers write it: "2024-03-05". Such texts compare in the order of their days. */
export const dateOf = (time: dayjs.Dayjs | string | number) => dayjs(time).format('YYYY-MM-DD');

/** Servers begin their weeks with it. */
export const mondayOf = (date: string) => dateOf(dayjs(date).subtract((dayjs(date).day() + 6) % 7, 'day'));

/** A time in Unix seconds as a short text: "今天 09:05", "3月5日 14:30". */
export function formatTime(seconds: number) {
  const time = dayjs.unix(seconds);
  return `${formatPastDay(time)} ${time.format(TIME)}`;
}

/** "今天", "前天", "3月5日", and with the year when it is another. Nothing for a day to come. */
export function formatPastDay(time: dayjs.Dayjs, format = time.isSame(clock.today, 'year') ? 'M月D日' : 'YYYY年M月D日') {
  const days = dayjs(clock.today).diff(time.startOf('day'), 'day');
  if (days < 0) return '';
  return ['今天', '昨天', '前天'][days] ?? time.format(format);
}

/** A time seen from another: "昨天 22:00", "明天 07:30", and with the year when that differs. */
export function formatCalendar(time: dayjs.ConfigType, reference: dayjs.ConfigType = clock.today) {
  const shown = dayjs(time);
  if (!shown.isSame(reference, 'year')) return shown.format(`YYYY年M月D日 ${TIME}`);
  const days = shown.startOf('day').diff(dayjs(reference).startOf('day'), 'day');
  const day = { '-1': '昨天', 0: '今天', 1: '明天' }[days] ?? shown.format('M月D日');
  return `${day} ${shown.format(TIME)}`;
}

/** The name of the phone's time zone, such as "Asia/Shanghai". */
export const timeZoneName = () => Intl.DateTimeFormat().resolvedOptions().timeZone;
