import { paragraphs, readingPage } from '../../pages/readingPage';
import { collection, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { World } from '../World';
import { deviceHelp } from './deviceHelp';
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
}

/** Short texts to read, each with a web page. */
export class Articles implements World {
  readonly list: Article[] = [...deviceHelp, ...shortReads];

  readonly routes = [
    signedIn('GET /api/health_center/articles', ({ query: { category, tags, reverse } }) => {
      const found = this.list
        .filter((article) => isWanted(category, [article.category]) && isWanted(tags, article.tags))
        .sort((one, other) => one.updated_time - other.updated_time)
        .map(withoutText);
      return collection(reverse === 'true' ? found.reverse() : found);
    }),

    signedIn('GET /api/health_center/articles/:id', ({ params }) => resource(withoutText(this.find(params.id)))),

    anyone('GET /sites/article', ({ query: { articleId } }) => {
      const article = this.find(articleId);
      const day = new Date(article.updated_time * 1000).toISOString().slice(0, 10);
      return readingPage({ title: article.title, day, content: paragraphs(article.paragraphs) + tellHeight });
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

const withoutText = ({ paragraphs: _paragraphs, ...article }: Article) => article;

/** Whether one of the values is in a list that is joined by ",". Without a list all are wanted. */
const isWanted = (list: string | undefined, values: string[]) =>
  !list || list.split(',').some((wanted) => values.includes(wanted));
