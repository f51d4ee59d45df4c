import type { ArticleRecord } from '../documents/ArticleRecord';

export const HELP_ARTICLE_CATEGORIES = [
  { id: 'help_and_instructor_FAQ', title: '常见问题' },
  { id: 'help_and_instructor_instructor', title: '设备说明书' },
];

type Article = Pick<ArticleRecord, 'category' | 'summary' | 'createdTime'>;

/** Each article says at the start of its summary where it stands. Of those with one place, the newest comes first. */
export const articleSections = <Item extends Article>(articles: readonly Item[]) =>
  HELP_ARTICLE_CATEGORIES.map(({ id, title }) => ({
    title,
    data: articles
      .filter(({ category }) => category === id)
      .sort((one, other) => placeOf(one) - placeOf(other) || other.createdTime - one.createdTime),
  })).filter(({ data }) => data.length);

const placeOf = ({ summary = '' }: Article) => parseInt(summary, 10) || 0;
