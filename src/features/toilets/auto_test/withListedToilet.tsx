import { useState, type FunctionComponent } from 'react';

import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import type { ToiletScreenProps } from '../components/withToilet';

type Name = 'AutoTest' | 'AutoTestConfig';

/** A screen that is opened with the id of a toilet. It shows nothing until the account has that toilet. */
export const withListedToilet = <Route extends Name>(Screen: FunctionComponent<ToiletScreenProps<Route>>) =>
  withAppContext(['deviceManager'])(function ListedToiletScreen({
    deviceManager,
    ...props
  }: FromAppContext<'deviceManager'> & ScreenProps<Route>) {
    const { deviceId } = (props.route.params ?? {}) as { deviceId?: unknown };
    const listed = deviceManager.devices.find(({ id }) => id === deviceId);
    const [device, setDevice] = useState(listed);
    // From then on it stays, whatever becomes of the list.
    if (!device && listed) setDevice(listed);
    return device && <Screen {...(props as ScreenProps<Route>)} device={device} />;
  });
