/*
 * Shows the tips for a network that was not listed; the button runs the `fetch` handed over in the
 * route params and then closes the screen.
 */
import { closeScreen } from '../../../../navigation/closeScreen';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { WifiNotFoundTipsState } from '../components/WifiNotFoundTipsState';

/** Help for somebody whose network is not in the list. */
function WifiNotFound({ navigation, route }: ScreenProps<'WifiNotFound'>) {
  function tryAgain() {
    const { fetch } = route.params ?? {};
    // Opened without a `fetch`, the screen just closes.
    if (typeof fetch === 'function') fetch();
    closeScreen(navigation, route.key);
  }
  return <WifiNotFoundTipsState onButtonPress={tryAgain} />;
}

export default WifiNotFound;
