/*
 * Loads a page of four articles when it is constructed and again at each refresh, and keeps them
 * for observers. An answer passes through readPage first, and what newAmong lets through is added
 * behind the articles already held.
 */
import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import { anyId, listOf, number, recordOf, text, unixTime, type Read } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { requestContent } from './requestContent';

const readPage = recordOf(
  {
    records: listOf(
      recordOf(
        {},
        {
          id: anyId,
          articleId: anyId,
          title: text,
          subtitle: text,
          readCount: number,
          /** Unix seconds. */
          publishTime: unixTime,
          coverPaths: listOf(text),
          /** The address of its web page. */
          path: text,
        },
      ),
    ),
  },
  {},
);

export type HomeArticle = Read<typeof readPage>['records'][number];

/** The newest articles on health. */
export class ArticleManager {
  readonly session: Session;
  refreshing = false;
  lists: readonly HomeArticle[] = [];

  constructor({ session }: { session: Session }) {
    this.session = session;
    // The list is observed by reference, so it has to be replaced as a whole; a push into it would
    // notify nobody.
    makeObservable(this, { refreshing: observable, lists: observableRef });
    void this.refresh();
  }

  refresh() {
    return this.fetchArticle();
  }

  async fetchArticle() {
    // The flag is also the lock: a second call during a load returns at once and does not wait for
    // the first.
    if (this.refreshing) return;
    runInAction(() => (this.refreshing = true));
    try {
      const page = readPage(await requestContent(this.session, '/article/page', { page_no: 1, page_size: 4, type: 1 }));
      runInAction(() => (this.lists = [...this.lists, ...this.newAmong(page?.records ?? [])]));
    } catch (error) {
      // A failure is only logged, so callers see no rejection and the earlier articles stay.
      console.error('query Artical detail error', error);
    } finally {
      runInAction(() => (this.refreshing = false));
    }
  }

  private newAmong(records: readonly HomeArticle[]) {
    const known = new Set(this.lists.map(({ id }) => id));
    return records.filter(({ articleId }) => articleId === undefined || !known.has(articleId));
  }
}
