import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { callNumber } from '../../../common/components/phone/callNumber';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { ScreenState } from '../components/ScreenState';
import { TestSwitch } from '../components/TestSwitch';
import { withToilet, type ToiletScreenProps } from '../components/withToilet';
import { DeviceSettingRow, DeviceSettingRows } from '../shared/DeviceSettingRow';

/** Where a toilet comes from, and which of its tests are on. */
function DeviceInfo({ device, navigation }: ToiletScreenProps<'DeviceInfo'>) {
  const scrollProps = useHeaderScroll(navigation);
  const [screenState] = useState(() => new ScreenState(device));
  const { brandName, brandServiceTel } = device;
  return (
    <View style={styles.screen}>
      <Hud ref={screenState.hud} />
      <SafeScrollView {...scrollProps} contentContainerStyle={styles.rows}>
        <DeviceSettingRows>
          {brandName && <DeviceSettingRow title="品牌" value={brandName} />}
          <DeviceSettingRow title="序列号" value={device.serialNumber} />
          <DeviceSettingRow title="固件版本" value={device.firmwareVersion} />
          <DeviceSettingRow title="售后服务电话" value={brandServiceTel} onPress={() => void callNumber(brandServiceTel)} />
          {device.supportUrinalysisSwitch && <TestSwitch test="urinalysis" device={device} screenState={screenState} />}
          {device.ecg && <TestSwitch test="ecg" device={device} screenState={screenState} />}
        </DeviceSettingRows>
      </SafeScrollView>
    </View>
  );
}

export default withToilet(observer(DeviceInfo));

const styles = StyleSheet.create({ screen: { flex: 1 }, rows: { paddingHorizontal: 16, paddingBottom: 24 } });
