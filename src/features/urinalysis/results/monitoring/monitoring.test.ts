/*
 * Runs the pure helpers behind the monitoring report on small inputs with exact expected results,
 * so no component has to be drawn.
 */
import { expect, test } from 'vitest';

import { getColor } from './charts/heatColor';
import { valueAxisOf } from './charts/valueAxis';
import { monitorReportOf, sectionsOf } from './monitorReport';

const heat = ['one', 'two', 'three', 'four', 'five'];

// In the second row, 0.5 gives floor(2.5 / 2) = 1 and so 'two', while 8 gives 5, past the end, and
// takes the last colour. 0 is white even inside the range.
test.each([
  [[0, null, undefined, 1, 2, 3, 4, 5, 6, 11], { min: 1, step: 1 }, 'white white white one two three four five five five'],
  [[0, -3, -2, 0.5, 7.9, 8], { min: -2, step: 2 }, 'white one one two five five'],
])('heat of %j', (values, range, colors) => {
  expect(values.map((value) => getColor(value, range, heat)).join(' ')).toBe(colors);
});

test('values and their labels share one scale, and nobody can ask for a million of them', () => {
  const entry = { range: { yMin: 0, yMax: 100 }, numberOfTicks: 5 };
  const { yOf, ticks } = valueAxisOf(entry)!;
  expect(ticks).toEqual([0, 20, 40, 60, 80, 100]);
  // 181 is the height of 201 less an inset of 20; larger values stand nearer the top.
  expect([yOf(0), yOf(100)]).toEqual([181, 20]);
  expect(valueAxisOf({ ...entry, numberOfTicks: 1e9 })!.ticks.length).toBeLessThan(25);
  expect(valueAxisOf({ range: { yMin: 0 } })).toBeUndefined();
});

test('sections stand as they first appear, after those with a whole number for a name', () => {
  // '02' is no canonical whole number, so it keeps its place of appearance.
  const entries = ['b', '10', '__proto__', 'a', '2', 'b', '02'].map((section) => ({ section }));
  const sections = sectionsOf(monitorReportOf({ entries: [...entries, null, 'text', {}] }));
  expect(sections.map(([name, members]) => `${name} ${members.length}`)).toEqual([
    '2 1',
    '10 1',
    'b 2',
    '__proto__ 1',
    'a 1',
    '02 1',
    ' 1',
  ]);
});
