/*
 * Registers the screens for documents, articles, web pages and evaluations when the app is
 * created. Each screen is loaded lazily through its own import, and its header comes from fixed
 * options or from the params of the route. The two screens with an `acceptsLink` decide by the
 * address they are given whether a link may open them.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { text } from '../../ground/readers';
import { CONFIG, isOwnPage } from '../../ground/requests';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import { evaluationScreens } from '../evaluations/evaluationScreens';
import type { EvaluationRoutes } from '../evaluations/routes';
import { addressOf, webPageHeader } from './commonWebPage';
import { readerHeader } from './health_docs/readerHeader';
import type { DocumentRoutes } from './routes';

export const DocumentsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // The type argument joins both route tables, because the evaluation screens are spread into
    // the same object.
    routes.register<DocumentRoutes & EvaluationRoutes>({
      ...evaluationScreens,
      FeaturedContentShow: {
        screen: lazyScreen(() => import('./screens/FeaturedContentShow')),
        options: appStackNavigationOptions(({ route }) => ({ title: text(route.params?.title) ?? '' })),
      },
      HealthPedia: {
        screen: lazyScreen(() => import('./screens/HealthPedia')),
        options: appStackNavigationOptions({ title: '健康百科' }),
      },
      JovuMall: {
        screen: lazyScreen(() => import('./screens/JovuMall')),
        options: appStackNavigationOptions({ title: '澜栖商城' }),
        // The address is judged from the link's own params, before the screen opens.
        acceptsLink: ({ uri }) => isOwnPage(uri),
      },
      CommonWebView: {
        screen: lazyScreen(() => import('./screens/CommonWebView')),
        options: webPageHeader,
        // `addressOf` puts the server in front of a bare path, so the whole address is tested, as
        // the screen's params describe it. A link with no address is judged by the server's own
        // endpoint.
        acceptsLink: (params) => isOwnPage(addressOf(params) ?? CONFIG.api_endpoint),
      },
      HealthDocList: {
        screen: lazyScreen(() => import('./health_docs/HealthDocList')),
        options: appStackNavigationOptions({ title: '私人病历' }),
      },
      HealthDocReader: {
        screen: lazyScreen(() => import('./health_docs/HealthDocReader')),
        options: readerHeader,
      },
    });
  },
};
