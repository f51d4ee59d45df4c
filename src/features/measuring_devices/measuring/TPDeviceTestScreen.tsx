/*
 * Finds the device that the route asks for and hands it to the measuring view. An unknown kind
 * ends in a plain notice; a known one has the manager make sure of its devices. Until a measuring
 * device is found, a load guard is shown around an empty screen that leads to binding one or to
 * the shop.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { NoDevices } from '../../../common/img/scenes/NoDevices';
import { text } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { deviceKinds } from '../deviceKinds';
import { deviceDrawings } from '../shared/deviceDrawings';
import { ShopBanner } from '../shop/ShopBanner';
import { Measuring } from './Measuring';
import { MeasuringDevice } from './MeasuringDevice';

type TestProps = FromAppContext<'tpDeviceManager'> & ScreenProps<'ThirdPartyDeviceTest'>;

/** Measures with a device of one kind, once the account has one. */
function TPDeviceTestScreen({ tpDeviceManager, navigation, route }: TestProps) {
  const { id, deviceType } = route.params ?? {};
  // The route's parameters may be absent or hold anything, so the kind counts only if
  // `deviceKinds` knows it. The effect below has to come before the early return, because hooks
  // must run in the same order in each drawing.
  const type = deviceKinds.has(deviceType) ? String(deviceType) : undefined;
  useEffect(() => (type ? tpDeviceManager.ensureDevices() : undefined), [type, tpDeviceManager]);
  if (!type) return <NothingToShow text="暂无设备" />;

  const wanted = text(id);
  // An id picks exactly that device, and if it is not there no other of the kind takes its place.
  // Without an id the first device of the kind is used. The kind is not compared with a device
  // found by its id.
  const [device] = wanted ? [tpDeviceManager.getDevice(wanted)] : tpDeviceManager.getDevices(type);
  // Another device, or another kind, begins anew.
  if (device instanceof MeasuringDevice) return <Measuring key={device.deviceId} device={device} />;
  // Reached when there is no device yet, and also when the one found is not a `MeasuringDevice`.
  // The button passes the kind on, so that discovery knows what to look for.
  return (
    <LoadGuard state={tpDeviceManager.state} onRetry={tpDeviceManager.reloadDevices}>
      <EmptyScreen ground="lightGray" picture={<NoDevices main={deviceDrawings.get(type)} />} text="暂无绑定设备">
        <MainButton
          title="去绑定"
          style={styles.bind}
          onPress={() => navigation.navigate('TPDeviceDiscovery', { deviceType: type })}
        />
        <View style={styles.shop}>
          <ShopBanner type={type} />
        </View>
      </EmptyScreen>
    </LoadGuard>
  );
}

export default withAppContext(['tpDeviceManager'])(TPDeviceTestScreen);

const styles = StyleSheet.create({ bind: { marginTop: 32 }, shop: { marginTop: 48 } });
