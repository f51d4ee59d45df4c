/*
 * Shows the tips for a toilet that was not found; the button runs the `scan` handed over in the
 * route params and then closes the screen.
 */
import { DeviceNotFoundTipsState } from '../../../../bluetooth/states';
import { closeScreen } from '../../../../navigation/closeScreen';
import type { ScreenProps } from '../../../../navigation/routeTypes';

/** Help for somebody whose toilet is not in the list. */
function DeviceNotFound({ navigation, route }: ScreenProps<'DeviceNotFound'>) {
  function tryAgain() {
    const { scan } = route.params ?? {};
    // Opened without a `scan`, the screen just closes.
    if (typeof scan === 'function') scan();
    closeScreen(navigation, route.key);
  }
  return <DeviceNotFoundTipsState headerText="添加设备" descriptionText="找不到澜栖设备" onButtonPress={tryAgain} />;
}

export default DeviceNotFound;
