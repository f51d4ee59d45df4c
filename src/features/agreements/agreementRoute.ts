/*
 * Registers the agreement page as a route: its screen loads on demand, `isOwnPage` decides which
 * links may open it, and its title falls back to an empty string.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { isOwnPage } from '../../ground/requests';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { RouteEntry } from '../../navigation/RouteRegistry';

/** Opened with one of the `AGREEMENTS`. */
export const agreementRoute: RouteEntry = {
  screen: lazyScreen(() => import('./AgreementScreen')),
  acceptsLink: ({ url }) => isOwnPage(url),
  options: appStackNavigationOptions(({ route }) => ({ title: route.params?.title ?? '' })),
};
