import type { LabTestFact } from '../../../health_data/ontology/LabTestFact';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';

/** The values of a reading, in the order in which a document holds them. */
export const TERM_REF = {
  BP_Sys: 'BP_Sys',
  BP_Dias: 'BP_Dias',
  BP_Sys_L: 'BP_Sys_L',
  BP_Dias_L: 'BP_Dias_L',
  HeartRate: 'HeartRate',
  HeartRate_L: 'HeartRate_L',
} as const;

/** Facts by the id of their term. */
export const extractRecord = (facts: readonly LabTestFact[]): Partial<Record<string, LabTestFact>> =>
  Object.fromEntries(facts.map((fact) => [fact.termId, fact]));

/** Both pressures, as in "120/80", and in words what else is out of its range. */
export function pressuresOf({ labTestFacts }: ResultDataRecord) {
  const { BP_Sys, BP_Dias } = extractRecord(labTestFacts);
  return {
    high: BP_Sys?.valueText || '-',
    low: BP_Dias?.valueText || '-',
    otherAlarms: labTestFacts
      .filter((fact) => !fact.normal && fact !== BP_Sys && fact !== BP_Dias)
      .map(({ name, valueText, scale }) => (scale === 'Qn' ? `${name} ${valueText}` : name))
      .join('，'),
    isNormal: [BP_Sys, BP_Dias].every((fact) => fact?.normal ?? true),
  };
}
