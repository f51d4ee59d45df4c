/*
 * Tests how plain records become action terms, and which descriptor a term gives for a state,
 * above all when a done action falls back to the active one.
 */
import { expect, test } from 'vitest';

import { anyActionTerm } from './ActionTerm';

const termWith = (actions?: object) => anyActionTerm({ id: 'walk', actions })!;

test.each([
  ['a done action that says nothing of its own looks as before', { type: 'time_progress' }, { type: 'time_progress' }, 'active'],
  ['one with a content of its own shows that', { type: 'time_progress' }, { type: 'time_progress', content: {} }, 'done'],
  ['one of another kind shows that', { type: 'time_progress' }, { type: 'urine' }, 'done'],
  ['a measurement is never copied', { type: 'blood_pressure' }, { type: 'blood_pressure' }, 'done'],
])('%s', (_, active, done, shown) => {
  // The record_id marks the active descriptor, so the result tells which of the two came back.
  const term = termWith({ active: { ...active, record_id: 'active' }, done });
  expect(term.actions!.action('done')).toEqual(shown === 'active' ? { ...active, record_id: 'active' } : done);
});

test('a term can lack everything but its id, or hold anything', () => {
  const term = termWith();
  expect(term).toMatchObject({ timeRange: '[00:00, 24:00]', unit: '', title: '', actions: null, scale: null });
  expect(anyActionTerm(term)).toBe(term);
  // Without an id there is no term.
  expect(anyActionTerm({ title: '散步' })).toBeUndefined();

  // Values of the wrong kind are dropped one by one: the title becomes empty, while the type
  // beside the odd content still gives the scale.
  const odd = anyActionTerm({ id: 'walk', title: {}, actions: { active: { type: 'quantity_progress', content: '散步' } } })!;
  expect(odd).toMatchObject({ title: '', scale: 'quantity' });
  expect(odd.actions!.action('planned')).toBeUndefined();
  // A plain object would answer with its inherited constructor.
  expect(odd.actions!.action('constructor')).toBeUndefined();
});
