import { tableOf } from '../../ground/tableOf';

const NO_DATA = '暂无数据';

export const GRADE_LEVEL_MAP = tableOf({ default: NO_DATA, unknown: NO_DATA, expired: '数据过期', noEvaluation: '评估被干扰' });

/** What shows in the place of a value that is missing. */
export const textWithoutValue = (level = '') => GRADE_LEVEL_MAP[level] ?? NO_DATA;

interface LevelColors {
  mainColor: string;
  /** For grounds. */
  lightColor: string;
}

const shadesOf = (rgb: string): LevelColors => ({ mainColor: `rgba(${rgb},1)`, lightColor: `rgba(${rgb},0.1)` });

const gray = shadesOf('197,203,203');

/** On dark pages, where some levels have other colours than in the theme. */
export const GRADE_LEVEL_COLOR_MAP = tableOf({
  default: gray,
  unknown: gray,
  good: shadesOf('0,220,202'),
  alert: shadesOf('253,201,26'),
  poor: shadesOf('253,160,26'),
  dangerous: shadesOf('250,107,107'),
  high: shadesOf('248,96,96'),
  low: shadesOf('41,142,253'),
});

const ABNORMAL = ['alert', 'poor', 'dangerous', 'high', 'low'];

/** A text that only its colour grades, as a screen reader says it. */
export const heardAs = (text: string, level = '') =>
  ABNORMAL.includes(level) && !text.includes('异常') ? `${text}，异常` : text;

export const colorsOfLevel = (level = '') => GRADE_LEVEL_COLOR_MAP[level] ?? gray;
