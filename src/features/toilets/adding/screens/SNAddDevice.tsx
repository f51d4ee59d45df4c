/*
 * Searches for the one toilet whose serial number is in the route params and begins to add it
 * without a press. The discovery yields `toilet`, the effect hands it to `add`, and the view
 * depends on whether it is added already, whether Bluetooth is ready and whether the search has
 * ended in vain.
 */
import { useEffect } from 'react';

import { withBleEnv, type BleEnvProps } from '../../../../bluetooth';
import { ActivityState, BleEnvNotReadyState, DeviceNotFoundTipsState, IdleState } from '../../../../bluetooth/states';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { ToiletKnown } from '../../../../common/img/scenes/ToiletMoments';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { useAddDevice } from '../useAddDevice';
import { useToiletDiscovery } from '../useToiletDiscovery';

const headerText = '扫码添加设备';

type SNAddDeviceProps = FromAppContext<'deviceManager' | 'localAdvices'> & BleEnvProps & ScreenProps<'SNAddDevice'>;

/** Adds the toilet whose code was scanned, as soon as it is found. */
function SNAddDevice({ deviceManager, localAdvices, navigation, route, ...env }: SNAddDeviceProps) {
  const serialNumber = route.params?.serialNumber;
  const isAdded = deviceManager.devices.some((device) => device.serialNumber === serialNumber);
  const isSettled = env.inited && !env.onGuide;
  // A toilet that the account has needs no search, and a running one ends when isAdded turns true.
  const [discovery, scan] = useToiletDiscovery(isSettled && env.ready && !isAdded);
  const [procedure, add] = useAddDevice({ deviceManager, localAdvices, navigation, route });
  const toilet = discovery?.peripherals.find((found) => found.serialNumber === serialNumber);

  // Drawing again with the same object begins nothing, so a failed attempt is not repeated by
  // itself. A later search that yields a new object begins another.
  useEffect(() => {
    if (toilet && !procedure?.progressing) add(toilet);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each time that it is found
  }, [toilet]);

  if (isAdded) return <IdleState headerText={headerText} descriptionText="设备已添加" image={<ToiletKnown />} />;
  if (isSettled && !env.ready) return <BleEnvNotReadyState {...env} headerText={headerText} />;
  // Once the toilet is found the connecting view stays, even when the scan is over.
  if (discovery && !discovery.scanning && !toilet) {
    return <DeviceNotFoundTipsState headerText={headerText} onButtonPress={() => scan()} />;
  }
  return <ActivityState headerText={headerText} descriptionText="正在尝试连接设备..." tips="请将马桶连接电源并移步马桶附近" />;
}

export default withBleEnv(withAppContext(['deviceManager', 'localAdvices'])(SNAddDevice));
