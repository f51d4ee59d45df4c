import { clock } from '../../clock';
import { paragraphs, readingPage } from '../../pages/readingPage';
import { Refusal, resource } from '../../server/answers';
import type { ApiRequest } from '../../server/ApiRequest';
import { anyone, signedIn } from '../../server/routes';
import { coverPicture } from '../pictures';
import type { World } from '../World';
import { newestArticles, newestBanners } from './pieces';

/** What the editors write: articles on health, and banners that lead to a page. */
export class Content implements World {
  readonly articles = [...newestArticles];
  readonly banners = [...newestBanners];

  readonly routes = [
    signedIn('GET /cms/app/article/page', ({ query, headers }) => {
      const records = this.articles.map(({ cover, paragraphs: _paragraphs, ...article }) => ({
        ...article,
        articleId: article.id,
        coverPaths: cover ? [`http://${headers.host}/sites/content/${article.id}/cover`] : [],
        path: `http://${headers.host}/sites/content/${article.id}`,
      }));
      return pageOf(records, query);
    }),

    signedIn('GET /cms/app/banner/page', ({ query, headers }) => {
      const records = this.banners.map(({ paragraphs: _paragraphs, ...banner }) => ({
        ...banner,
        path: `http://${headers.host}/sites/content/${banner.id}`,
      }));
      return pageOf(records, query);
    }),

    anyone('GET /sites/content/:id/cover', ({ params }) => {
      const { cover } = this.articles.find(({ id }) => id === params.id) ?? {};
      if (!cover) throw new Refusal(404, 'NotFound', 'There is no such picture');
      return coverPicture(cover);
    }),

    anyone('GET /sites/content/:id', ({ params }) => {
      const article = this.articles.find(({ id }) => id === params.id);
      const piece = article ?? this.banners.find(({ id }) => id === params.id);
      if (!piece) throw new Refusal(404, 'NotFound', 'There is no such page');
      const day = new Date((article?.publishTime ?? clock.now() / 1000) * 1000).toISOString().slice(0, 10);
      return readingPage({ title: piece.title, day, content: paragraphs(piece.paragraphs) });
    }),
  ];
}

function pageOf(records: object[], { page_no = '1', page_size = '10' }: ApiRequest['query']) {
  const start = (Number(page_no) - 1) * Number(page_size);
  return resource({ pageNo: Number(page_no), records: records.slice(start, start + Number(page_size)) });
}
