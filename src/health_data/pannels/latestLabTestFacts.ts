import type { LabTestFact } from '../ontology/LabTestFact';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';

export type TimedFact = LabTestFact & { id: string; time: number };

/** The newest value of every index, from the newest result of each producer. */
export function latestLabTestFacts(records: readonly ResultDataRecord[]) {
  const newestOfAgents = new Map<string | undefined, ResultDataRecord>();
  for (const record of records) newestOfAgents.set(record.json.agent, record);

  const latest = new Map<string, TimedFact>();
  for (const record of records.filter((candidate) => newestOfAgents.get(candidate.json.agent) === candidate).reverse()) {
    for (const fact of record.labTestFacts) {
      const known = latest.get(fact.name);
      if (!known || Number(fact.at) > Number(known.at)) {
        latest.set(fact.name, Object.assign(fact, { id: record.id, time: record.at }));
      }
    }
  }
  return [...latest.values()];
}
