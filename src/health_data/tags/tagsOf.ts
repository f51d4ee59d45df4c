import type { HealthTagTerms } from '../ontology/HealthTagTerms';
import type { ResultTag } from '../result_data/ResultDataDocument';

/** Chosen tags and a remark in the form in which a document holds them. The remark comes last; an empty one is none. */
export function tagsOf(terms: HealthTagTerms, ids: readonly string[], remark: string): ResultTag[] {
  const tags = ids.flatMap((id): ResultTag[] => {
    const term = terms.getTerm(id);
    return term ? [{ term_ref: `health_tags:${id}`, type: 'system', value: term.name }] : [];
  });
  return remark ? [...tags, { type: 'custom', value: remark }] : tags;
}
