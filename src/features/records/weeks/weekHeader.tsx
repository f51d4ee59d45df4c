import type { HeaderWishes } from '../../../navigation/appStackNavigationOptions';
import { NavigationBackButton } from '../../../navigation/headerButtons';

/** Black, as the week below it. Whoever opened the screen can ask to be told when it has gone back. */
export const weekHeader = ({ onReload }: { onReload?: unknown } = {}): HeaderWishes => ({
  headerStyle: { backgroundColor: 'black' },
  headerLeft: (
    <NavigationBackButton color="white" onWentBack={typeof onReload === 'function' ? () => void onReload() : undefined} />
  ),
});
