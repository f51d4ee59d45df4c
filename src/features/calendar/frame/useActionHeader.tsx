/*
 * Sets the navigation header of an action's screen from a layout effect, so that it is in place
 * before the screen is painted. The effect runs again only for another navigation, title or
 * colour, while the buttons look up their steps through a ref at the moment of the tap.
 */
import { useLayoutEffect } from 'react';

import { IconNames } from '../../../common/components/icons/Icon';
import { BodyText } from '../../../common/components/text/typography';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import { NavigationButton, NavigationIconButton } from '../../../navigation/headerButtons';
import { useLatest } from '../../../platform/views/useLatest';
import type { ActionScreenProps } from './actionScreen';

interface Steps {
  leave: () => void;
  /**
   * Whether there is a button for it is settled when the effect runs; what it does is looked up at
   * the tap.
   */
  edit?: () => void;
}

/** A header with the ways back and to the action's settings. Without a colour it lies over the screen. */
export function useActionHeader({ navigation, route, term }: ActionScreenProps, steps: Steps, color?: string) {
  // Callers may pass new functions on each render without the header being set anew.
  const latest = useLatest(steps);
  const { title } = term;
  useLayoutEffect(() => {
    const options = appStackNavigationOptions({
      title,
      ...(color ? { headerStyle: { backgroundColor: color }, headerTitleStyle: { color: 'white' } } : { float: true }),
      showBorder: false,
      headerLeft: (
        <NavigationIconButton
          left
          icon={IconNames.BACKWARD}
          color={color ? 'white' : 'gray'}
          accessibilityLabel="返回"
          onPress={() => latest.current.leave()}
        />
      ),
      headerRight: latest.current.edit && (
        <NavigationButton right onPress={() => latest.current.edit?.()}>
          <BodyText color="white">编辑行动</BodyText>
        </NavigationButton>
      ),
    });
    // `appStackNavigationOptions` returns a function, which is called here because `setOptions`
    // takes the finished options.
    navigation.setOptions(options({ navigation, route }));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the route brings nothing that the header shows
  }, [navigation, title, color]);
}
