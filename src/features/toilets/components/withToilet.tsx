import type { ComponentType } from 'react';

import type { RouteName, ScreenProps } from '../../../navigation/routeTypes';
import { liveToilet, type ToiletDevice } from '../ToiletDevice';

export type ToiletScreenProps<Name extends RouteName> = ScreenProps<Name> & { device: ToiletDevice };

/** A screen about one toilet. It shows nothing unless it was opened with a live one, which no link can hand over. */
export const withToilet = <Name extends RouteName>(Screen: ComponentType<ToiletScreenProps<Name>>) =>
  function ToiletScreen(props: ScreenProps<Name>) {
    const device = liveToilet(props.route.params);
    return device && <Screen {...props} device={device} />;
  };
