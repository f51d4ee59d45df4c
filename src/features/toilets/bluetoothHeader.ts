import { IconNames } from '../../common/components/icons/Icon';
import { appStackNavigationOptions, type HeaderWishes } from '../../navigation/appStackNavigationOptions';
import type { Navigation } from '../../navigation/routeTypes';
import { onLightGray } from './onLightGray';

/** Pages that use Bluetooth say their title themselves, in large letters, until they are scrolled. */
export const bluetoothHeader = (title = '', wishes?: (navigation: Navigation) => HeaderWishes) =>
  appStackNavigationOptions(({ theme, navigation }) => ({
    title,
    animateElements: ['background', 'title'],
    ...onLightGray(theme),
    ...wishes?.(navigation),
  }));

/** Comes up from below, to be closed again. */
export const rising: HeaderWishes = { animation: 'slide_from_bottom', backIcon: IconNames.CLOSE };
