/*
 * Maps the two advice routes to screens that are imported lazily, and to their header options.
 * InstantAction has a fixed title, while Action takes title and colour from the recommendation
 * that the route's id names, so that header and page form one coloured surface.
 */
import { IconNames } from '../../common/components/icons/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { NavigationBackButton } from '../../navigation/headerButtons';
import type { RouteMap } from '../../navigation/RouteRegistry';
import { recommendationOf } from './recommendation/recommendations';

/** The screens for what somebody is advised to do now. */
export const adviceScreens: RouteMap<'InstantAction' | 'Action'> = {
  InstantAction: {
    screen: lazyScreen(() => import('./feed/InstantAction')),
    options: appStackNavigationOptions({ title: '即刻行动' }),
  },
  Action: {
    screen: lazyScreen(() => import('./recommendation/Action')),
    options: appStackNavigationOptions(({ route }) => {
      // Params may be missing. recommendationOf still returns a title and a colour, so both can be
      // taken without a check.
      const { title, color } = recommendationOf(route.params?.id);
      return {
        title,
        showBorder: false,
        headerStyle: { backgroundColor: color },
        headerTitleStyle: { color: 'white' },
        headerLeft: () => <NavigationBackButton icon={IconNames.CLOSE} color="white" />,
        cardStyle: { flex: 1, backgroundColor: color },
        presentation: 'modal',
        animation: 'slide_from_bottom',
      };
    }),
  },
};
