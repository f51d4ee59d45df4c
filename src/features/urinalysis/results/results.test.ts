import { expect, test } from 'vitest';

import { labTests } from '../../../../simulator/world/health_data/vocabulary';
import { LabTestTerms } from '../../../health_data/ontology/LabTestTerms';
import { inReadingOrder, URINALYSIS_TERM_ORDER } from './records/termOrder';
import { indexArticles } from './shared/indexArticles';

test('what stands out comes first, and an index of its own kind leads its group', () => {
  const terms = new LabTestTerms(labTests);
  const values = { MA: '10', PRO_SQ: '-', PH: '9.2', HeartRate: '70', GLU_SQ: '++', BP_Sys: '190' };
  const facts = Object.entries(values).map(([id, value]) => terms.createFact(id, value)!);
  expect(inReadingOrder(facts).map(({ termId }) => termId)).toEqual(['BP_Sys', 'GLU_SQ', 'PH', 'HeartRate', 'MA', 'PRO_SQ']);
});

test('every index of a urinalysis has an article, whose sections begin with a numbered question', () => {
  expect(Object.keys(indexArticles)).toEqual(expect.arrayContaining(URINALYSIS_TERM_ORDER));
  for (const [id, article = ''] of Object.entries(indexArticles)) {
    expect(article, id).toMatch(/^\n\S[^]*\S\n$/);
    const headings = article
      .trim()
      .split('\n\n')
      .map((section) => section.split('\n')[0]!);
    headings.forEach((heading, index) => expect(heading, id).toMatch(new RegExp(`^${index + 1}、.+？$`)));
  }
});
