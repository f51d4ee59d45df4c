import type { LabTestFact } from '../../../health_data/ontology/LabTestFact';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';

/** A value as a card shows it. */
export interface FactItem extends Pick<LabTestFact['term'], 'id' | 'name' | 'unit' | 'scale'> {
  value: string;
}

const itemOf = ({ term: { id, name, unit, scale }, valueText }: LabTestFact): FactItem => ({
  id,
  name,
  unit,
  scale,
  value: valueText,
});

/** In the order of these ids, and then all others. */
const sorted = (facts: readonly LabTestFact[], order: readonly string[]) => {
  const placeOf = ({ termId }: LabTestFact) => (order.includes(termId) ? order.indexOf(termId) : order.length);
  return [...facts].sort((one, other) => placeOf(one) - placeOf(other));
};

type Measured = Pick<ResultDataRecord, 'labTestFacts' | 'json'>;

/** Without bare feet a scale measures no resistance, and what it says of the fat is nonsense. */
export function weightItems({ labTestFacts, json }: Measured) {
  const shown = json.resistance === 0 ? ['Weight'] : ['Weight', 'PBF'];
  return sorted(labTestFacts, shown)
    .filter(({ termId, valueText }) => shown.includes(termId) && valueText)
    .map(itemOf);
}

export const pressureItems = ({ labTestFacts }: Pick<Measured, 'labTestFacts'>) =>
  sorted(labTestFacts, ['BP_Sys', 'BP_Dias', 'HeartRate', 'ARR'])
    .map(itemOf)
    .map((item) => (item.id === 'ARR' ? { ...item, value: item.value === '+' ? '有' : '无' } : item));
