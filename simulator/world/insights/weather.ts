import { clock } from '../../clock';
import { chance } from '../chance';

const DAYS = 7;
const skies = [
  { img: 0, weather: '晴' },
  { img: 1, weather: '多云' },
  { img: 7, weather: '小雨' },
];

/** The surroundings of a place, the same all day long. */
export function weatherAt(place: string) {
  const seed = [...place].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const daily = Array.from({ length: DAYS }, (_, ahead) => {
    const high = 16 + Math.floor(chance(seed + ahead) * 14);
    const low = high - 9;
    return {
      date: clock.dayjs().add(ahead, 'day').format('YYYY-MM-DD'),
      day: { ...skies[Math.floor(chance(seed * 3 + ahead) * skies.length)], temphigh: high },
      night: { templow: low },
      sunrise: '06:42',
      sunset: '18:11',
      ...(high > 27 && { state: 'high' }),
      ...(low < 9 && { state: 'low' }),
    };
  });
  const index = [
    { iname: '穿衣指数', detail: '早晚温差大，请带一件外套。' },
    { iname: '感冒指数', detail: '天气平稳，感冒少发。' },
    { iname: '运动指数', detail: '适合散步和慢跑。' },
    { iname: '紫外线指数', detail: '外出请涂防晒霜。' },
  ];
  const uv = Math.floor(chance(seed) * 9);
  const origin = { attention: false, daily, index };
  return [
    {
      ...origin,
      id: 'temp',
      name: '温度',
      grade: 1,
      level: 'good',
      value: daily[0]!.day.temphigh - 3,
      unit: '℃',
      status: '舒适',
      tip: '早晚温差大，出门带件外套',
    },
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
      grade: uv > 7 ? 2 : 1,
      level: uv > 7 ? 'alert' : 'good',
      value: uv,
      status: uv > 7 ? '很强' : '适中',
      tip: '外出请注意防晒',
    },
  ];
}
