import { StyleSheet } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { EmptyScreen } from '../../../common/components/EmptyScreen';
import { SafeScrollView } from '../../../common/components/SafeLists';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { NoDevices } from '../../../common/img/scenes/NoDevices';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { ToiletDeviceCard } from '../components/ToiletDeviceCard';

function Devices({ deviceManager, navigation }: FromAppContext<'deviceManager'> & ScreenProps<'Devices'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const { devices } = deviceManager;
  if (!devices.length) {
    return (
      <EmptyScreen ground="lightGray" picture={<NoDevices />} text="暂无设备">
        <MainButton title="添加设备" style={styles.add} onPress={() => navigation.navigate('DeviceDiscovery')} />
      </EmptyScreen>
    );
  }
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.list}>
      {devices.map((device) => (
        <ToiletDeviceCard key={device.id} device={device} navigation={navigation} />
      ))}
    </SafeScrollView>
  );
}

export default withAppContext(['deviceManager'])(Devices);

const styles = StyleSheet.create({ list: { gap: 12, padding: 16 }, add: { marginTop: 32 } });
