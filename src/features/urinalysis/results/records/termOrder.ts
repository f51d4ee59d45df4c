import type { LabTestFact } from '../../../../health_data/ontology/LabTestFact';

/** The indices of a urinalysis in the order in which people read them. */
export const URINALYSIS_TERM_ORDER = [
  'MA',
  'PRO_SQ',
  'BLD_SQ',
  'LEU_SQ',
  'NIT_SQ',
  'GLU_SQ',
  'KET_SQ',
  'BIL_SQ',
  'CA',
  'CR',
  'PH',
  'SG',
  'VC',
  'ACR',
];

/** What stands out comes first; an index that is not in the order leads its group. */
export function inReadingOrder(facts: readonly LabTestFact[]) {
  const place = ({ normal, termId }: LabTestFact) =>
    (normal ? URINALYSIS_TERM_ORDER.length + 1 : 0) + URINALYSIS_TERM_ORDER.indexOf(termId);
  return [...facts].sort((one, other) => place(one) - place(other));
}
