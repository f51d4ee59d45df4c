type Texts = Readonly<Record<string, string | undefined>> & { default: string };

/** What shows in the place of a value that is missing. */
export const GRADE_LEVEL_MAP: Texts = {
  default: '暂无数据',
  unknown: '暂无数据',
  expired: '数据过期',
  noEvaluation: '评估被干扰',
};

interface LevelColors {
  mainColor: string;
  /** For grounds. */
  lightColor: string;
}

const shadesOf = (rgb: string): LevelColors => ({ mainColor: `rgba(${rgb},1)`, lightColor: `rgba(${rgb},0.1)` });

/** On dark pages, where some levels have other colours than in the theme. */
export const GRADE_LEVEL_COLOR_MAP: Readonly<Record<string, LevelColors | undefined>> & { default: LevelColors } = {
  unknown: shadesOf('197,203,203'),
  good: shadesOf('0,220,202'),
  alert: shadesOf('253,201,26'),
  poor: shadesOf('253,160,26'),
  dangerous: shadesOf('250,107,107'),
  high: shadesOf('248,96,96'),
  low: shadesOf('41,142,253'),
  default: shadesOf('197,203,203'),
};

export const colorsOfLevel = (level = '') => GRADE_LEVEL_COLOR_MAP[level] ?? GRADE_LEVEL_COLOR_MAP.default;
