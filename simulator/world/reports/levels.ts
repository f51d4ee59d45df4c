import { labTests } from '../health_data/vocabulary';
import type { Values } from './testKinds';

/** From the best to the worst. */
export const LEVELS = ['good', 'alert', 'poor', 'dangerous'] as const;
export type Level = (typeof LEVELS)[number];

const PENALTIES = { good: 0, alert: 6, poor: 14, dangerous: 30 };
const VERDICTS = { good: '状态良好', alert: '轻微异常', poor: '需要留意', dangerous: '建议就医' };

/** Every start judges thousands of values. */
const terms = new Map(labTests.map(({ id, scale, normal_range }) => [id, { scale, range: normal_range.map(Number) }]));

export function levelOf(id: string, value: string): Level {
  const { scale, range = [] } = terms.get(id) ?? {};
  if (scale === 'Ord') return LEVELS[['-', '+-', '+'].indexOf(value)] ?? 'dangerous';
  const [low = -Infinity, high = Infinity] = range;
  const excess = Math.max(Number(value) / high, low / Number(value));
  if (excess <= 1) return 'good';
  return excess < 1.3 ? 'alert' : 'poor';
}

/** What a report says of all values together. */
export function summarize(values: Values) {
  const levels = Object.entries(values).map(([id, value]) => levelOf(id, value));
  const level = LEVELS.findLast((candidate) => levels.includes(candidate)) ?? 'good';
  return {
    score: Math.max(
      20,
      levels.reduce((score, found) => score - PENALTIES[found], 100),
    ),
    state: VERDICTS[level],
    level,
    level_count: Object.fromEntries(LEVELS.map((name) => [name, levels.filter((found) => found === name).length])),
    num_of_warnings: levels.filter((found) => found !== 'good').length,
  };
}
