import { text } from '../../../ground/readers';
import { CONFIG } from '../../../ground/requests';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';
import { ArticleRecord } from '../ArticleRecord';

type Props = ScreenProps<'FeaturedContentShow'>;

/** An article on its web page. */
const FeaturedContentShow = ({ route }: Props) => (
  <WebScreen url={`${CONFIG.api_endpoint}/sites/article?articleId=${encodeURIComponent(articleIdOf(route.params))}`} />
);

export default FeaturedContentShow;

/** Callers name the article by the end of an address, by its record, or by its id alone. */
function articleIdOf({ uri, record, recordId }: Props['route']['params'] = {}) {
  return text(uri)?.split('?')[1] || (record instanceof ArticleRecord && record.id) || text(recordId) || '';
}
