import type { IconName } from '../../../../common/img/iconNames';

/** By the name of what the weather matters for. */
export const INDEX_ICON: Readonly<Record<string, IconName | undefined>> & { default: IconName } = {
  穿衣指数: 'WEATHER_CLOTHES',
  感冒指数: 'WEATHER_COLD',
  运动指数: 'WEATHER_SPORTS',
  紫外线指数: 'WEATHER_UV',
  空气质量指数: 'WEATHER_AIR',
  空气污染扩散指数: 'WEATHER_AIR',
  default: 'WEATHER_AIR',
};

const codes: readonly (readonly [IconName, readonly number[]])[] = [
  ['WEATHER_SUMMER', [0]],
  ['WEATHER_CLOUDY', [1, 2]],
  ['WEATHER_RAINY', [3, 4, 5, 7, 8, 9, 10, 11, 12, 19, 21, 22, 23, 24, 25, 301]],
  ['WEATHER_SNOW', [6, 13, 14, 15, 16, 17, 26, 27, 28, 302]],
  ['WEATHER_AIR', [18, 20, 29, 30, 31, 32, 49, 53, 54, 55, 56, 57, 58, 99]],
];

/** By the weather code of a day of the forecast. One that is missing looks like code 0. */
export const WHEATHER_ICON_MAP: Readonly<Record<string, IconName | undefined>> & { 0: IconName } = {
  0: 'WEATHER_SUMMER',
  ...Object.fromEntries(codes.flatMap(([icon, group]) => group.map((code) => [code, icon]))),
};
