import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { ToiletPicture } from '../../../common/img/scenes/ToiletPicture';
import { closeScreen } from '../../../navigation/closeScreen';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { DeviceErrorBanners } from '../components/DeviceErrorBanners';
import { DeviceSettings } from '../components/DeviceSettings';
import { ModuleCards } from '../components/ModuleCards';
import { ScreenState } from '../components/ScreenState';
import { SlotGrid } from '../components/SlotGrid';
import { withToilet, type ToiletScreenProps } from '../components/withToilet';
import { pictureOf, V1 } from '../models';
import { RemoveDeviceButton } from '../shared/RemoveDeviceButton';

/** The home page of one toilet. */
function Device({ device, deviceManager, navigation, route }: ToiletScreenProps<'Device'> & FromAppContext<'deviceManager'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const [screenState] = useState(() => new ScreenState(device));
  const { model, slots, chipSlots, ecg } = device;

  async function remove() {
    const isRemoved = await deviceManager.removeDevice(device.id, { silent: true });
    if (!isRemoved) throw new Error('The server has kept the toilet');
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={screenState.hud} />
      <SafeScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <ToiletPicture model={pictureOf(model)} width="100%" />
        <Button style={styles.visitorCode} onPress={() => navigation.navigate('MiniProgramsQR', { device })}>
          <Icon icon={IconNames.VISITOR_CODE} size={18} />
          <BodyTextV2>访客二维码</BodyTextV2>
        </Button>
        <View style={styles.part}>
          <DeviceErrorBanners device={device} navigation={navigation} />
          <Title2TextV2 accessibilityRole="header" style={styles.heading}>
            设备状态
          </Title2TextV2>
          {model === V1 ? <SlotGrid slots={slots} /> : <ModuleCards slots={chipSlots} ecg={ecg} navigation={navigation} />}
        </View>
        <View style={styles.settings}>
          <DeviceSettings device={device} screenState={screenState} navigation={navigation} />
        </View>
        <RemoveDeviceButton hud={screenState.hud} remove={remove} onRemoved={() => closeScreen(navigation, route.key)} />
      </SafeScrollView>
    </View>
  );
}

export default withToilet(withAppContext(['deviceManager'])(Device));

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 24 },
  visitorCode: {
    flexDirection: 'row',
    alignSelf: 'flex-end',
    gap: 6,
    minHeight: 44,
    marginRight: 16,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: 'white',
  },
  part: { gap: 12, padding: 16 },
  heading: { marginTop: 8 },
  settings: { marginTop: 8, paddingHorizontal: 16, backgroundColor: 'white' },
});
