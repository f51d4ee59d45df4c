import type { Dayjs } from 'dayjs';

import { clock } from '../../ground/clock';
import { dateOf } from '../../ground/dates';
import { anyId, listOf, number, recordOf, text } from '../../ground/readers';

const readWeather = listOf(
  recordOf({ id: anyId }, { grade: number, daily: listOf(recordOf({}, { date: text, day: recordOf({}, { weather: text }) })) }),
);

const TOO_WEAK = '当前阳光不足，不建议日晒；';
const GOOD = '当前阳光适宜，建议增加日晒，注意防晒；';
const TOO_STRONG = '当前紫外线过强，不建议出门，避免晒伤；';
const UNKNOWN = '获取失败，暂无天气数据；';

/** Whether this is a time to sit in the sun, by the weather that the home has stored last. */
export function sunlightTip(weather: unknown, now: Dayjs = clock.dayjs()) {
  if (!weather) return UNKNOWN;
  const uv = readWeather(weather)?.find(({ id }) => id === 'uv');
  if (!uv) return '';
  if (now.hour() < 6 || now.hour() >= 19) return TOO_WEAK;
  if (!uv.daily) return UNKNOWN;
  const today = uv.daily.find(({ date }) => date === dateOf(now));
  if (!today) return '';
  return today.day?.weather === '晴' ? tipOfGrade(uv.grade) : TOO_WEAK;
}

function tipOfGrade(grade = 0) {
  if (grade >= 8) return TOO_STRONG;
  return grade >= 3 && grade <= 7 ? GOOD : TOO_WEAK;
}
