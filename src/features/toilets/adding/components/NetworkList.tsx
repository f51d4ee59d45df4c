import { StyleSheet, View } from 'react-native';

import { BasicTypography } from '../../../../bluetooth/states';
import type { WifiNetwork } from '../../../../bluetooth/ToiletBleConnection';
import { Button } from '../../../../common/components/controls/Button';
import { IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2 } from '../../../../common/components/text/typography';
import { DeviceSettingRow, DeviceSettingRows } from '../../shared/DeviceSettingRow';
import type { ListedNetwork } from '../WifiConfigureOperator';

interface NetworkListProps {
  networks: readonly ListedNetwork[];
  /** Without a network: one that the toilet does not name. */
  onChoose: (network?: WifiNetwork) => void;
  /** The person does not find their network. */
  onMiss: () => void;
}

export const NetworkList = ({ networks, onChoose, onMiss }: NetworkListProps) => (
  <BasicTypography headerText="配置设备WIFI" descriptionText="为您的设备选择WiFi">
    <View style={styles.list}>
      <DeviceSettingRows>
        {networks.map((network) =>
          network.connected ? (
            <DeviceSettingRow key={network.ssid} title={network.ssid} value="设备已连接" />
          ) : (
            <DeviceSettingRow
              key={network.ssid}
              title={network.ssid}
              icon={IconNames.FORWARD}
              onPress={() => onChoose(network)}
            />
          ),
        )}
        <DeviceSettingRow title="其他网络..." icon={IconNames.FORWARD} onPress={() => onChoose()} />
      </DeviceSettingRows>
    </View>
    <Button accessibilityRole="link" style={styles.link} onPress={onMiss}>
      <BodyTextV2 color="gray50">找不到我家的WIFI？点我试试</BodyTextV2>
    </Button>
  </BasicTypography>
);

const styles = StyleSheet.create({
  list: { marginTop: 24, paddingHorizontal: 16, borderRadius: 16, backgroundColor: 'white' },
  link: { minHeight: 48, marginTop: 'auto' },
});
