/*
 * Lists the brand and serial number of a measuring device, read only, in a scroll view tied to the
 * header.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { DeviceSettingRow, DeviceSettingRows } from '../../toilets/shared/DeviceSettingRow';
import { withTPDevice, type TPDeviceScreenProps } from './withTPDevice';

function ThirdPartyDeviceInfo({ device, navigation }: TPDeviceScreenProps<'ThirdPartyDeviceInfo'>) {
  return (
    <SafeScrollView {...useHeaderScroll(navigation)} contentContainerStyle={styles.rows}>
      <DeviceSettingRows>
        <DeviceSettingRow title="品牌" value={device.brand} />
        <DeviceSettingRow title="序列号" value={device.sn} />
      </DeviceSettingRows>
    </SafeScrollView>
  );
}

/**
 * The observer wraps the page itself, where brand and sn are read, so the rows are drawn again
 * when these change as observables.
 */
export default withTPDevice(observer(ThirdPartyDeviceInfo));

const styles = StyleSheet.create({ rows: { paddingHorizontal: 24, paddingBottom: 24 } });
