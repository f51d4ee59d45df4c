import { autorun } from 'mobx';
import { useEffect, useState } from 'react';

import type { DiscoveredToiletDevice } from '../../../bluetooth/devices';
import type { Navigation } from '../../../navigation/routeTypes';
import type { DeviceManager } from '../DeviceManager';
import { AdviceIds, type LocalAdvices } from '../LocalAdvices';
import { AddDeviceProcedure } from './AddDeviceProcedure';

interface AddingScreen {
  deviceManager: DeviceManager;
  localAdvices: LocalAdvices;
  navigation: Navigation;
  route: { key: string };
}

/** The newest attempt to add a toilet from this screen, which ends with it, and the function that begins one. */
export function useAddDevice({ deviceManager, localAdvices, navigation, route }: AddingScreen) {
  // Whoever has come here has followed the advice to add a toilet, whatever comes of it.
  useEffect(() => autorun(() => localAdvices.findCurrentAdvice(AdviceIds.BIND_TOILET)?.finish()), [localAdvices]);

  const [procedure, setProcedure] = useState<AddDeviceProcedure>();
  useEffect(() => () => procedure?.cancel(), [procedure]);

  function add(toilet: DiscoveredToiletDevice) {
    const begun = new AddDeviceProcedure(toilet, { deviceManager, navigation, cancelScreenKey: route.key });
    setProcedure(begun);
    void begun.start();
  }
  return [procedure, add] as const;
}
