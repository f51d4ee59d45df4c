import { expect, test } from 'vitest';

import type { Session } from '../../ground/session';
import { HealthTagTerms } from './HealthTagTerms';
import { LabTestTerm } from './LabTestTerm';
import { LabTestTerms } from './LabTestTerms';

const glucose = new LabTestTerm({ id: 'GLU', name: '血糖', scale: 'Qn', normal_range: [3.9, 6.1], unit: 'mmol/L' });
const protein = new LabTestTerm({ id: 'PRO', scale: 'Ord', normal_range: ['-', '+-'], ord_values: ['-', '+-', '+', '++'] });

test.each([
  [glucose, '7', { value: 7, valueText: '7', isNormal: false, normal: false, inspectionInfo: { trend: 'high' } }],
  [glucose, 3.9, { value: 3.9, isNormal: true, normal: true }],
  [glucose, 6.1, { isNormal: true, normal: true }],
  [glucose, 3.8, { isNormal: false, inspectionInfo: { trend: 'low' } }],
  [glucose, null, { valueText: '', isNormal: false }],
  [glucose, '5.6000000000000005', { value: 5.6, valueText: '5.6' }],
  [glucose, '82.5067848', { value: 82.51, valueText: '82.51' }],
  [protein, '-', { value: '-', isNormal: true, normal: true, extraValueText: '阴性' }],
  [protein, '+-', { isNormal: true, extraValueText: '弱阳性' }],
  [protein, '', { normal: true, extraValueText: '' }],
  [protein, '++', { isNormal: false, normal: false, extraValueText: '阳性' }],
  [new LabTestTerm({ id: 'one', scale: 'Qn', normal_range: [1] }), 2, { isNormal: false, normal: true }],
  [new LabTestTerm({ id: 'free', scale: 'Qn' }), 2, { isNormal: true, normal: true }],
])('%o judges %o', (term, value, judgement) => {
  expect(term.createFact(value)).toMatchObject(judgement);
});

test('a term tells its normal range in words', () => {
  expect([glucose.normalRangeText, glucose.normalRangeTag]).toEqual(['3.9 ~ 6.1', ['3.9-6.1']]);
  expect([protein.normalRangeText, protein.normalRangeTag]).toEqual(['-, +-', ['-阴性', '+-弱阳性']]);
});

test('a value in another unit is a mistake, and one of an unknown index is none', () => {
  const terms = new LabTestTerms([glucose.json]);
  expect(terms.createFact('GLU', 5, 1000, 'mmol/L')).toMatchObject({ name: '血糖', at: 1000 });
  expect(() => terms.createFact('GLU', 90, null, 'mg/dL')).toThrow();
  expect(terms.createFact('nosuch', 5)).toBeNull();
});

test('a tag shows its own picture, or that of its kind, and the tags chosen last are at hand', () => {
  const ids = ['run', 'yoga', 'tea', ...Array.from({ length: 9 }, (_, index) => `tag${index}`)];
  const json = ids.map((id) => ({ id, name: id, category_id: id === 'yoga' ? 'sport' : 'drinks' }));
  const terms = new HealthTagTerms({ json, session: {} as Session });
  expect(['run', 'yoga', 'tea'].map((id) => terms.getTerm(id)?.tagImgId)).toEqual(['run', 'sport', 'other']);
  expect(terms.getTerm('run')?.additionalInfo).toBe('今天发生了什么?......');

  [...ids, 'tag3', 'gone'].forEach(terms.onTermsSelected);
  expect(terms.recentTerms.map(({ id }) => id)).toEqual(['tag3', 'tag8', 'tag7', 'tag6', 'tag5', 'tag4', 'tag2', 'tag1', 'tag0']);
});
