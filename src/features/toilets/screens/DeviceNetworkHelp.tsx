import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { HelpPage } from '../components/HelpPage';
import { liveToilet } from '../ToiletDevice';

/** The test tab opens it, too, without a toilet. */
const DeviceNetworkHelp = ({ navigation, route }: ScreenProps<'DeviceNetworkHelp'>) => (
  <HelpPage title="网络诊断帮助" navigation={navigation}>
    <Title3TextV2>设备联网失败，可能有以下原因：</Title3TextV2>
    <BodyTextV2 color="gray70">① 请检查设备是否已接通电源</BodyTextV2>
    <BodyTextV2 color="gray70">② 请检查家中网络是否正常工作</BodyTextV2>
    <BodyTextV2
      accessibilityRole="link"
      color="gray70"
      onPress={() => navigation.navigate('DeviceWifi', { device: liveToilet(route.params) })}
    >
      ③ 请检查路由器是否正常工作，更换设备连接网络
      <BodyTextV2 color="#6AB2EF">请点击这里</BodyTextV2>
    </BodyTextV2>
  </HelpPage>
);

export default DeviceNetworkHelp;
