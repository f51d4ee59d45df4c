import { StyleSheet, View } from 'react-native';

import { IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { closeScreen } from '../../../navigation/closeScreen';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { DeviceSettingRow, DeviceSettingRows } from '../../toilets/shared/DeviceSettingRow';
import { RemoveDeviceButton } from '../../toilets/shared/RemoveDeviceButton';
import { WideDevicePicture } from './WideDevicePicture';
import { withTPDevice, type TPDeviceScreenProps } from './withTPDevice';

type ThirdPartyDeviceProps = FromAppContext<'tpDeviceManager'> & TPDeviceScreenProps<'ThirdPartyDevice'>;

/** The home page of one measuring device. */
function ThirdPartyDevice({ device, tpDeviceManager, navigation, route }: ThirdPartyDeviceProps) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);

  async function remove() {
    try {
      await tpDeviceManager.removeTPDevice(device);
      return true;
    } catch (error) {
      console.warn('Cannot remove a measuring device', error);
      return false;
    }
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <SafeScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <WideDevicePicture type={device.type} />
        <View style={styles.settings}>
          <DeviceSettingRows>
            <DeviceSettingRow
              title="设备名称"
              value={device.name}
              icon={IconNames.EDIT}
              onPress={() =>
                navigation.navigate('ThirdPartyDeviceEdit', {
                  device,
                  // The header reads the name from the parameters, and only when they are set.
                  onSuccess: (renamed) => navigation.setParams({ device: renamed }),
                })
              }
            />
            <DeviceSettingRow
              title="设备出厂信息"
              icon={IconNames.AFTER}
              onPress={() => navigation.navigate('ThirdPartyDeviceInfo', { device })}
            />
          </DeviceSettingRows>
        </View>
        <RemoveDeviceButton remove={remove} onRemoved={() => closeScreen(navigation, route.key)} />
      </SafeScrollView>
    </View>
  );
}

export default withTPDevice(withAppContext(['tpDeviceManager'])(ThirdPartyDevice));

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 24 },
  settings: { flexGrow: 1, paddingHorizontal: 24, backgroundColor: 'white' },
});
