import { clock } from '../../clock';
import { chance } from '../chance';
import { timeOn } from '../timeOn';

const DAYS = 56;

const glasses = [
  { title: '红酒', alcohol_concentration: 0.13, value: '150', unit: 'ml' },
  { title: '红酒', alcohol_concentration: 0.13, value: '100', unit: 'ml' },
  { title: '啤酒', alcohol_concentration: 0.05, value: '330', unit: 'ml' },
  { title: '白酒', alcohol_concentration: 0.52, value: '0.5', unit: '两' },
  { title: '鸡尾酒', alcohol_concentration: 0.15, value: '150', unit: 'ml' },
];

const glassOn = (seed: number) => glasses[Math.floor(chance(seed) * glasses.length)]!;

/** Eight weeks: a pill after breakfast, seldom forgotten, and evenings with and without wine. */
export const demoRecords = () =>
  Array.from({ length: DAYS }, (_, daysAgo) => {
    const pill = { title: '非布司他', value: 0.5, unit: '片', note: '饭后' };
    const pills = chance(daysAgo + 5) < 0.92 ? [record('medical', timeOn(daysAgo, 8, 5 + (daysAgo % 20)), pill)] : [];
    const first = record('drinking', timeOn(daysAgo, 19, 10 + (daysAgo % 40)), glassOn(daysAgo));
    const second = record('drinking', timeOn(daysAgo, 21, 5 + (daysAgo % 30)), glassOn(daysAgo + 9));
    const evening = chance(daysAgo + 6);
    return [...pills, ...(evening < 0.45 ? [first] : []), ...(evening < 0.15 ? [second] : [])];
  })
    .flat()
    .filter(({ record_time }) => record_time < clock.now() / 1000);

const record = (category: string, record_time: number, content: object) => ({
  category,
  record_time,
  content,
  created_time: record_time,
  updated_time: record_time,
});
