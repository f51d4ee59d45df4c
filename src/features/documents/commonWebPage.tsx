/*
 * Turns the params of a web page route into the page's address and its header. Both read the
 * params through checks, since a link can fill them with anything.
 */
import { readColor } from '../../common/components/theme/readColor';
import { text } from '../../ground/readers';
import { CONFIG } from '../../ground/requests';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { NavigationBackButton } from '../../navigation/headerButtons';
import type { ArrivedParams } from '../../navigation/routeTypes';

type Params = ArrivedParams<'CommonWebView'>;

/** A whole address, or else the path of a page of our server. */
export const addressOf = ({ weburl, url }: Params = {}) =>
  text(weburl) || (text(url) ? `${CONFIG.api_endpoint}${text(url)}` : undefined);

/** The page says how it looks. */
export const webPageHeader = appStackNavigationOptions(({ route, theme: { colors } }) => {
  const { title, color: ground, tintColor, float }: Params = route.params ?? {};
  // With a readable color, title and back button turn white on it; without one they are gray on
  // white. `tintColor` changes the back button alone, and `float` counts only as a real true, not
  // as the text 'true'.
  const color = readColor(ground);
  return {
    title: float === true ? '' : (text(title) ?? ''),
    headerStyle: { backgroundColor: color ?? colors.white },
    headerTitleStyle: { color: color ? colors.white : colors.gray },
    headerLeft: () => <NavigationBackButton color={text(tintColor) ?? (color ? 'white' : 'gray')} />,
    showBorder: false,
    float: float === true,
  };
});
