/*
 * Wraps a screen so that it renders with a measuring device that liveTPDevice has found from the
 * route's params. When none is found, a placeholder shows instead and the wrapped screen is never
 * rendered.
 */
import type { ComponentType } from 'react';

import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import type { RouteName, ScreenProps } from '../../../navigation/routeTypes';
import { liveTPDevice, type TPDevice } from '../TPDevice';

export type TPDeviceScreenProps<Name extends RouteName> = ScreenProps<Name> & { device: TPDevice };

/** A screen about one measuring device. A link cannot hand one over. */
export const withTPDevice = <Name extends RouteName>(Screen: ComponentType<TPDeviceScreenProps<Name>>) =>
  function TPDeviceScreen(props: ScreenProps<Name>) {
    // Looked up anew at each render.
    const device = liveTPDevice(props.route.params);
    return device ? <Screen {...props} device={device} /> : <NothingToShow text="暂无设备" />;
  };
