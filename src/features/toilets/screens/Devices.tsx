import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { NoDevices } from '../../../common/img/scenes/NoDevices';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { TPDeviceCard } from '../../measuring_devices/shared/TPDeviceCard';
import { AddDeviceSheet } from '../components/AddDeviceSheet';
import { ToiletDeviceCard } from '../components/ToiletDeviceCard';

type DevicesProps = FromAppContext<'deviceManager' | 'tpDeviceManager'> & ScreenProps<'Devices'>;

/** All devices of the account: first its toilets, then what it measures with. */
function Devices({ deviceManager, tpDeviceManager, navigation }: DevicesProps) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const [isAdding, setAdding] = useState(false);
  const { devices } = deviceManager;
  const { tpDevices } = tpDeviceManager;
  const states = [deviceManager.state, tpDeviceManager.state];
  const state = states.find((one) => one === 'failed') ?? states.find((one) => one !== 'loaded') ?? 'loaded';

  function retry() {
    deviceManager.fetchDevices().catch((error: unknown) => console.warn('Cannot load the toilets', error));
    void tpDeviceManager.reloadDevices();
  }

  useEffect(() => tpDeviceManager.ensureDevices(), [tpDeviceManager]);

  useLayoutEffect(() => {
    const headerRight = () => (
      <NavigationIconButton
        right
        icon={IconNames.ADD}
        accessibilityLabel="添加设备"
        onPress={() => setAdding(true)}
        onLongPress={() => navigation.navigate('FingerprintRegister', { debugDeviceMode: true })}
      />
    );
    navigation.setOptions({ headerRight });
  }, [navigation]);

  const isEmpty = !devices.length && !tpDevices.length;
  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      {isEmpty && state === 'loaded' ? (
        <EmptyScreen ground="lightGray" picture={<NoDevices />} text="暂无设备">
          <MainButton title="添加设备" style={styles.add} onPress={() => setAdding(true)} />
        </EmptyScreen>
      ) : (
        <SafeScrollView {...scrollProps} contentContainerStyle={styles.list}>
          {devices.map((device) => (
            <ToiletDeviceCard key={device.id} device={device} navigation={navigation} />
          ))}
          {tpDevices.map((device) => (
            <TPDeviceCard key={device.deviceId} device={device} navigation={navigation} />
          ))}
          {state !== 'loaded' && (
            <View style={styles.missing}>
              <LoadGuard state={state} onRetry={retry} />
            </View>
          )}
        </SafeScrollView>
      )}
      <AddDeviceSheet isVisible={isAdding} onClose={() => setAdding(false)} navigation={navigation} />
    </View>
  );
}

export default withAppContext(['deviceManager', 'tpDeviceManager'])(Devices);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { flexGrow: 1, gap: 12, padding: 16 },
  missing: { flexGrow: 1, minHeight: 320, borderRadius: 16, overflow: 'hidden' },
  add: { marginTop: 32 },
});
