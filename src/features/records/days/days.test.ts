import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { NoteEntry } from '../../../health_data/notes/UserNote';
import { LabTestTerms } from '../../../health_data/ontology/LabTestTerms';
import { pressureItems, weightItems } from './factItems';
import { factsOfDay } from './factsOfDay';
import { gramsOfAlcohol } from './gramsOfAlcohol';
import { readNight } from './readNight';

const terms = new LabTestTerms([
  ...['Weight', 'PBF', 'BMI', 'HeartRate', 'BP_Sys', 'BP_Dias'].map((id) => ({ id, scale: 'Qn' })),
  { id: 'ARR', scale: 'Ord' },
]);
const fact = (id: string, value: string, at = 0) => terms.createFact(id, value, at)!;
const time = (text: string) => dayjs(`2024-03-${text}`).valueOf();

test('the alcohol of a day counts a 两 as 55.5 ml, and nothing for what has no amount', () => {
  const beer = { content: { title: '啤酒', alcohol_concentration: 0.05, value: '330', unit: 'ml' } };
  const liquor = { content: { title: '白酒', alcohol_concentration: 0.52, value: '0.5', unit: '两' } };
  const damaged = { content: { alcohol_concentration: 0.05, value: '一杯' } };
  expect(gramsOfAlcohol([beer]).toFixed(2)).toBe('13.20');
  expect(gramsOfAlcohol([beer, liquor, damaged, { content: {} }]).toFixed(2)).toBe('24.74');
});

test('a card shows what counts: the fat only when the scale could measure it, and an irregular beat in words', () => {
  const labTestFacts = [fact('BMI', '22'), fact('PBF', '21.3'), fact('Weight', '65.1')];
  const shown = (resistance?: number) =>
    weightItems({ labTestFacts, json: { _id: 'x', start_time: 0, resistance } }).map(({ id, value }) => `${id} ${value}`);
  expect([shown(0), shown(500), shown()]).toEqual([['Weight 65.1'], ['Weight 65.1', 'PBF 21.3'], ['Weight 65.1', 'PBF 21.3']]);
  labTestFacts[1] = fact('PBF', ''); // the scale has only graded it
  expect(shown()).toEqual(['Weight 65.1']);

  const pressure = (beat: string) =>
    pressureItems({
      labTestFacts: [fact('ARR', beat), fact('BMI', '22'), fact('HeartRate', '70'), fact('BP_Dias', '80'), fact('BP_Sys', '120')],
    }).map(({ value }) => value);
  expect([pressure('+'), pressure('-')]).toEqual([
    ['120', '80', '70', '有', '22'],
    ['120', '80', '70', '无', '22'],
  ]);
});

test('a value belongs to the day on which it was measured, not to that of its record', () => {
  const records = [
    { id: 'late', labTestFacts: [fact('HeartRate', '70', time('09 23:55')), fact('HeartRate', '72', time('10 00:00'))] },
    { id: 'early', labTestFacts: [fact('HeartRate', '66', time('09 00:00')), fact('HeartRate', '?', time('09 01:00'))] },
  ];
  const on = (date: string) => factsOfDay(records, 'HeartRate', date).map(({ recordId, value }) => [recordId, value]);
  expect(on('2024-03-09')).toEqual([
    ['early', 66],
    ['late', 70],
  ]);
  expect(on('2024-03-10')).toEqual([['late', 72]]);
});

test('a night is told with its pauses, and without what the bracelet did not say', () => {
  const phase = (depth: number, duration: number, start: string, end: string) =>
    new NoteEntry({
      section: 'sleep_phases',
      type: 'item',
      ...{ depth, duration, start_time: time(start) / 1000, end_time: time(end) / 1000 },
    });
  const phases = [phase(2, 40, '09 23:00', '09 23:40'), phase(3, 70, '09 23:50', '10 01:00')];
  const summary = { sleep_time: time('09 23:00') / 1000, awake_time: time('10 01:00') / 1000 };
  const sum = (fields: object) => new NoteEntry({ section: 'summary', type: 'summary', ...fields });

  const night = readNight({ entries: [sum({ ...summary, deep_duration: 70, light_duration: 40 }), ...phases] });
  expect(night.stretches).toEqual([
    { depth: 'light', minutes: 40 },
    { depth: 'awake', minutes: 10 },
    { depth: 'deep', minutes: 70 },
  ]);
  expect(night.summary).toMatchObject({ deep: 70, light: 40, awake: 10 });
  const inWholeMinutes = { deep_duration: 71, light_duration: 50 }; // rounded up, each phase by itself
  expect(readNight({ entries: [sum({ ...summary, ...inWholeMinutes })] }).summary).toMatchObject({ awake: 0 });
  expect(readNight({ entries: [sum(summary)] }).summary).toMatchObject({ deep: NaN, awake: NaN });
  expect(readNight({ entries: phases }).summary).toBeUndefined();
});
