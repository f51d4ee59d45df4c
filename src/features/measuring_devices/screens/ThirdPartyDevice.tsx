/*
 * Shows a measuring device with its picture, its settings and a button to remove it. Renaming
 * happens on the edit screen, which hands the device back through onSuccess, and setting it as a
 * parameter here lets the header work out its title again. Removal goes through the account's
 * device manager, and afterwards the screen is closed by its own route key.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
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

/**
 * The manager comes from the app context, the device and the navigation from withTPDevice.
 */
type ThirdPartyDeviceProps = FromAppContext<'tpDeviceManager'> & TPDeviceScreenProps<'ThirdPartyDevice'>;

/** The home page of one measuring device. */
function ThirdPartyDevice({ device, tpDeviceManager, navigation, route }: ThirdPartyDeviceProps) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  // Shared with the remove button, which gets the ref itself because the Hud is mounted only after
  // the first render.
  const hud = useRef<Hud>(null);

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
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
        <RemoveDeviceButton
          hud={hud}
          remove={() => tpDeviceManager.removeTPDevice(device)}
          onRemoved={() => closeScreen(navigation, route.key)}
        />
      </SafeScrollView>
    </View>
  );
}

/**
 * withTPDevice stands outside, so the device it provides passes through the context wrapper to the
 * page.
 */
export default withTPDevice(withAppContext(['tpDeviceManager'])(ThirdPartyDevice));

/**
 * Both content and settings grow, so on a tall screen the white area fills the room and the remove
 * button sits at the bottom.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 24 },
  settings: { flexGrow: 1, paddingHorizontal: 24, backgroundColor: 'white' },
});
