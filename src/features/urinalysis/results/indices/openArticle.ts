import type { AppSpace } from '../../../../app/AppSpace';
import type { Navigation } from '../../../../navigation/routeTypes';
import { indexArticles } from '../shared/indexArticles';

/** What an index means, if there is an article on it. */
export function openArticle(navigation: Navigation, appSpace: AppSpace, term: { id: string; name: string }) {
  const article = indexArticles[term.id];
  const { canSpeakChinese: canSpeak } = appSpace;
  if (article) navigation.navigate('IndexDescription', { term, article, background: 'background1', canSpeak });
}
