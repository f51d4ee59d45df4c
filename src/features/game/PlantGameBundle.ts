/*
 * Registers the game's route as a modal that slides up from the bottom. The import stands inside a
 * function, so registering the route does not load the screen's module yet.
 */
import { IconNames } from '../../common/components/icons/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { PlantGameRoutes } from './routes';

export const PlantGameBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<PlantGameRoutes>({
      PlantGame: {
        screen: lazyScreen(() => import('./PlantGame')),
        options: appStackNavigationOptions({
          title: '朔川菜园',
          float: true,
          backIcon: IconNames.CLOSE,
          presentation: 'modal',
          animation: 'slide_from_bottom',
        }),
      },
    });
  },
};
