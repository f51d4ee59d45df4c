import type { ResultDocument } from '../../world/health_data/HealthData';
import { labTests } from '../../world/health_data/vocabulary';
import { levelOf } from '../../world/reports/levels';
import { escape } from '../escape';
import { tells } from './page';

const PREFIX = 'lab_tests:';

/** The values of a result, with what is known of each. */
export const valuesOf = ({ _id, entries }: ResultDocument) =>
  (entries as { term_ref: string; value: string }[]).flatMap(({ term_ref, value }) => {
    const term = labTests.find(({ id }) => PREFIX + id === term_ref);
    return term ? { term, value, resultId: _id, level: levelOf(term.id, value) } : [];
  });

export type Value = ReturnType<typeof valuesOf>[number];

/** The first step of a test strip reads like a dash. */
const inWords = (value: unknown) => (value === '-' ? '阴性' : String(value));

/** A row that says whether a value is normal. With a message it can be pressed. */
export function valueRow({ term, value, level }: Value, message?: object) {
  const range = term.normal_range.map(inWords).join(term.scale === 'Qn' ? '\u00a0~\u00a0' : '、');
  const tag = message ? 'button' : 'div';
  return `<${tag} class="value ${level}" ${message ? tells(message) : ''}>
  <span>${escape(term.name)}<span class="range">正常范围 ${escape(range)}</span></span>
  <span><b>${escape(inWords(value))}</b> <small>${escape(term.unit ?? '')}</small></span>
</${tag}>`;
}
