/*
 * Finds the icon for a weather code or for a named weather index, with a fallback for what the
 * tables lack.
 */
import type { IconName } from '../../../../common/img/iconNames';
import { tableOf } from '../../../../ground/tableOf';

export const INDEX_ICON = tableOf<IconName>({
  default: 'WEATHER_AIR',
  穿衣指数: 'WEATHER_CLOTHES',
  感冒指数: 'WEATHER_COLD',
  运动指数: 'WEATHER_SPORTS',
  紫外线指数: 'WEATHER_UV',
  空气质量指数: 'WEATHER_AIR',
  空气污染扩散指数: 'WEATHER_AIR',
});

/** By the name of what the weather matters for. */
export const iconOfIndex = (name: string) => INDEX_ICON[name] ?? 'WEATHER_AIR';

/**
 * Grouped by icon for reading, then turned round into one entry per code: 301 leads to
 * 'WEATHER_RAINY'. A code must stand in one group only, as a later group would overwrite an
 * earlier one.
 */
const codes: readonly (readonly [IconName, readonly number[]])[] = [
  ['WEATHER_SUMMER', [0]],
  ['WEATHER_CLOUDY', [1, 2]],
  ['WEATHER_RAINY', [3, 4, 5, 7, 8, 9, 10, 11, 12, 19, 21, 22, 23, 24, 25, 301]],
  ['WEATHER_SNOW', [6, 13, 14, 15, 16, 17, 26, 27, 28, 302]],
  ['WEATHER_AIR', [18, 20, 29, 30, 31, 32, 49, 53, 54, 55, 56, 57, 58, 99]],
];

export const WHEATHER_ICON_MAP = tableOf<IconName>(
  Object.fromEntries(codes.flatMap(([icon, group]) => group.map((code) => [code, icon]))),
);

/** By the weather code of a day of the forecast. */
export const iconOfWeather = (code: number | string) => WHEATHER_ICON_MAP[code] ?? 'WEATHER_SUMMER';
