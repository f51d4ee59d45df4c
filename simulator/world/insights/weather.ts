import type dayjs from 'dayjs';

import { clock } from '../../clock';
import { chance } from '../chance';

const DAYS = 7;
const skies = [
  { img: 0, weather: '晴' },
  { img: 1, weather: '多云' },
  { img: 7, weather: '小雨' },
];

/** How warm the season is, from 0 in the middle of January to 1 in July. */
const warmthOf = (date: dayjs.Dayjs) => (1 - Math.cos((2 * Math.PI * (date.diff(date.startOf('year'), 'day') - 15)) / 365)) / 2;

function comfortAt(degrees: number) {
  if (degrees < 10) return { status: '寒冷', tip: '天冷，出门请穿厚外套' };
  if (degrees > 27) return { status: '炎热', tip: '天热，出门记得带水' };
  return { status: '舒适', tip: '早晚温差大，出门带件外套' };
}

function sunAt(uv: number) {
  if (uv > 7) return { level: 'dangerous', status: '很强' };
  return uv > 1 ? { level: 'alert', status: '中等' } : { level: 'good', status: '较弱' };
}

/** The surroundings of a place, the same all day long. */
export function weatherAt(place: string) {
  const seed = [...place].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const daily = Array.from({ length: DAYS }, (_, ahead) => {
    const date = clock.dayjs().add(ahead, 'day');
    const day = seed + Number(date.format('YYYYMMDD'));
    const high = Math.round(1 + 28 * warmthOf(date) + chance(day) * 5);
    const low = high - 9;
    return {
      date: date.format('YYYY-MM-DD'),
      day: { ...skies[Math.floor(chance(day * 3) * skies.length)], temphigh: high },
      night: { templow: low },
      sunrise: '06:42',
      sunset: '18:11',
      ...(high > 27 && { state: 'high' }),
      ...(low < 9 && { state: 'low' }),
    };
  });
  const value = daily[0]!.day.temphigh - 3;
  const comfort = comfortAt(value);
  const index = [
    { iname: '穿衣指数', detail: `${comfort.tip}。` },
    { iname: '感冒指数', detail: '天气平稳，感冒少发。' },
    { iname: '运动指数', detail: '适合散步和慢跑。' },
    { iname: '紫外线指数', detail: '外出请涂防晒霜。' },
  ];
  const uv = 1 + Math.floor(chance(seed) * 9);
  const origin = { attention: false, daily, index };
  return [
    { ...origin, ...comfort, id: 'temp', name: '温度', grade: 1, level: 'good', value, unit: '℃' },
    { ...origin, id: 'humidity', name: '湿度', grade: 1, level: 'good', value: 46, unit: '%', status: '舒适', tip: '湿度适宜' },
    {
      ...origin,
      id: 'air',
      name: '空气质量',
      grade: 2,
      level: 'alert',
      value: 108,
      status: '轻度污染',
      tip: '敏感人群请减少户外活动',
    },
    {
      ...origin,
      id: 'uv',
      name: '紫外线',
      grade: uv, // it is the index itself, and the app counts what is above 1 as unsuitable
      value: uv,
      ...sunAt(uv),
      tip: '外出请注意防晒',
    },
  ];
}
