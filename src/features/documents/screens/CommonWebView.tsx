/*
 * Shows a web page and lets it colour the app's header through messages. The colours are written
 * to the route's params, where the header can find them.
 */
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { text } from '../../../ground/readers';
import { obeyPage, readPageMessage } from '../../../navigation/obeyPage';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';
import { addressOf } from '../commonWebPage';

/** Any page of the server, which can colour the header above it. */
export default function CommonWebView({ navigation, route }: ScreenProps<'CommonWebView'>) {
  const url = addressOf(route.params);
  if (!url) return <NothingToShow />;

  const hear = (message: string) =>
    obeyPage(readPageMessage(message), {
      // A page that sets a bar colour also ends the floating header.
      setNavigationBarColor: ({ color }) => navigation.setParams({ color: text(color), float: false }),
      setTintColor: ({ tintColor }) => navigation.setParams({ tintColor: text(tintColor) }),
    });
  // A change of colour keeps the key, so the page is not loaded again; another address starts a
  // fresh one.
  return <WebScreen key={url} url={url} onMessage={hear} />;
}
