import { makeObservable, observableRef } from 'mobx';

import { LabTestTerm, type LabTestTermJson } from './LabTestTerm';

/** Every index that the app can show, by its id. */
export class LabTestTerms {
  terms: ReadonlyMap<string, LabTestTerm>;

  constructor(terms: readonly LabTestTermJson[] = []) {
    this.terms = new Map(terms.map((term) => [term.id, new LabTestTerm(term)]));
    makeObservable(this, { terms: observableRef });
  }

  getTerm(id: string) {
    return this.terms.get(id);
  }

  /** Null for an index that the app does not know. */
  createFact(termId: string, ...fact: Parameters<LabTestTerm['createFact']>) {
    return this.getTerm(termId)?.createFact(...fact) ?? null;
  }
}
