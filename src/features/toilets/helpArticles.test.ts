import { expect, test } from 'vitest';

import { articleSections } from './helpArticles';

test('articles stand under their heading, by the number that their summary begins with, and the newest first', () => {
  const faq = (summary: string | undefined, createdTime = 0) => ({ category: 'help_and_instructor_FAQ', summary, createdTime });
  const [ten, two, none, newer] = [faq('10 最后'), faq('2 先看'), faq(undefined), faq('2', 5)];
  const sections = articleSections([ten, { ...two, category: 'other' }, two, none, newer]);
  expect(sections).toEqual([{ title: '常见问题', data: [none, newer, two, ten] }]);
});
