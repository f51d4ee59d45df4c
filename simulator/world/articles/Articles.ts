import { paragraphs, readingPage } from '../../pages/readingPage';
import { collection, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import { coverPicture } from '../pictures';
import type { World } from '../World';
import { deviceHelp } from './deviceHelp';
import { healthLife } from './healthLife';
import { shortReads } from './shortReads';

export interface Article {
  _id: string;
  title: string;
  summary: string;
  category: string;
  /** What it is about, such as the model of a toilet. */
  tags: string[];
  /** Unix seconds. */
  created_time: number;
  updated_time: number;
  paragraphs: string[];
  /** The name of its picture. */
  cover?: string;
}

/** Short texts to read, each with a web page. */
export class Articles implements World {
  readonly list: Article[] = [...deviceHelp, ...shortReads, ...healthLife()];

  readonly routes = [
    signedIn('GET /api/health_center/articles', ({ query, headers }) => {
      const { category, tags, reverse, start = -Infinity, end = Infinity, limit = Infinity } = query;
      const found = this.list
        .filter((article) => isWanted(category, [article.category]) && isWanted(tags, article.tags))
        .filter(({ updated_time: time }) => time >= Number(start) && time < Number(end))
        .sort((one, other) => one.updated_time - other.updated_time);
      if (reverse === 'true') found.reverse();
      return collection(found.slice(0, Number(limit)).map((article) => withoutText(article, headers.host)));
    }),

    signedIn('GET /api/health_center/articles/:id', ({ params, headers }) =>
      resource(withoutText(this.find(params.id), headers.host)),
    ),

    anyone('GET /sites/article_covers/:id', ({ params }) => {
      const { cover } = this.find(params.id);
      if (!cover) throw new Refusal(404, 'NotFound', 'The article has no picture');
      return coverPicture(cover);
    }),

    anyone('GET /sites/article', ({ query: { articleId } }) => {
      const article = this.find(articleId);
      const day = new Date(article.updated_time * 1000).toISOString().slice(0, 10);
      const picture = article.cover ? `<img src="/sites/article_covers/${article._id}" alt="" class="cover" />` : '';
      return readingPage({ title: article.title, day, content: picture + paragraphs(article.paragraphs) + tellHeight });
    }),
  ];

  private find(id?: string) {
    const article = this.list.find(({ _id }) => _id === id);
    if (!article) throw new Refusal(404, 'NotFound', 'There is no such article');
    return article;
  }
}

/** For an app that shows the page as a part of a screen. */
const tellHeight = `<script>
  const app = window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') };
  addEventListener('load', () => app.postMessage(JSON.stringify({ type: 'setHeight', height: document.body.offsetHeight })));
</script>`;

const withoutText = ({ paragraphs: _paragraphs, cover, ...article }: Article, host = '') => ({
  ...article,
  ...(cover && { cover: { ref: `http://${host}/sites/article_covers/${article._id}` } }),
});

/** Whether one of the values is in a list that is joined by ",". Without a list all are wanted. */
const isWanted = (list: string | undefined, values: string[]) =>
  !list || list.split(',').some((wanted) => values.includes(wanted));
