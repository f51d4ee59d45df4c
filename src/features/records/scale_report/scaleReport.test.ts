import { expect, test } from 'vitest';

import { LabTestTerm } from '../../../health_data/ontology/LabTestTerm';
import { scaleReportItems } from './scaleReportItems';

const fact = (id: string, value: unknown, json = {}, unit = '') =>
  new LabTestTerm({ id, name: id, scale: 'Qn', unit }).createFact(value, 0, '', json);

const LEVELS = [null, { name: '标准', level: 'good' }, { name: '偏高', level: 'poor' }];
const facts = [
  fact('PBF', '29.3', { levels: LEVELS, level: 1 }, '%'),
  fact('BMI', '23', { levels: LEVELS, level: 1, show_level: true }),
  fact('OD', '3', { levels: 'none', show_level: true }, '%'),
  fact('Weight', '65.3', {}, 'kg'),
  fact('VF', null),
  fact('PM', null, { levels: LEVELS, level: 2 }, '%'),
  fact('Pulse', '60'),
];
const valuesOf = (resistance: unknown) => scaleReportItems(facts, resistance).map(({ id, value }) => [id, value]);

test('the values stand in the order of the report, new ones first, as numbers or in words', () => {
  const values = [
    ['Pulse', '60'],
    ['Weight', '65.3kg'],
    ['BMI', '标准'],
    ['PBF', '29.3%'],
    ['VF', '暂无'],
    ['OD', '3%'],
    ['PM', '偏高'],
  ];
  expect(valuesOf(512)).toEqual(values);
  expect(valuesOf(undefined)).toEqual(values);
  const fat = scaleReportItems(facts, 512)[3]!;
  expect(fat.levels.map(({ name, isCurrent }) => [name, isCurrent])).toEqual([
    [undefined, false],
    ['标准', true],
    ['偏高', false],
  ]);
});

test('without bare feet there is only the weight, with the reason', () => {
  expect(valuesOf(0).filter(([, value]) => value !== '暂无')).toEqual([['Weight', '65.3kg']]);
  const alerts = scaleReportItems(facts, 0).flatMap(({ id, alert }) => (alert ? [[id, alert]] : []));
  expect(alerts).toEqual([['Weight', '没有测出体脂率，请光脚站在称上']]);
});
