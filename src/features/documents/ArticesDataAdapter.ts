import type { Session } from '../../ground/session';
import { DataAdapter, type Query } from '../../health_data/collectors/DataAdapter';
import { articleDocument, ArticleRecord, type ArticleDocument } from './ArticleRecord';

interface ArticleQuery extends Query {
  /** What the articles must be about, such as the model of a toilet. */
  tags?: string[];
}

/** The articles of one category, of several that are joined by ",", or all. */
export class ArticesDataAdapter extends DataAdapter<ArticleRecord, ArticleQuery> {
  constructor(
    readonly session: Session,
    readonly filter: { category?: string } = {},
  ) {
    super();
  }

  _query({ tags, ...query }: ArticleQuery) {
    const params = { ...this.paramsOf(query), tags: tags?.join(','), category: this.filter.category || undefined };
    return this.ask('/articles', params, articleDocument, (json) => this.buildArticle(json));
  }

  /** Never fails: one that cannot be had is missing. */
  async queryById(id: string) {
    try {
      const json = articleDocument(await this.session.requestHealthCenterApi(`/articles/${encodeURIComponent(id)}`));
      return json && this.buildArticle(json);
    } catch (error) {
      console.warn(`Cannot load the article ${id}`, error);
      return undefined;
    }
  }

  buildArticle(document: ArticleDocument) {
    return new ArticleRecord(document, this);
  }

  /** Nobody writes articles on the phone, so nothing that is announced belongs here. */
  isAdapterRecord(_record: unknown): _record is ArticleRecord {
    return false;
  }
}
