import { observer } from 'mobx-react-lite';

import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { HelpPage } from '../components/HelpPage';
import { withToilet, type ToiletScreenProps } from '../components/withToilet';

const DeviceFaultHelp = ({ device, navigation }: ToiletScreenProps<'DeviceFaultHelp'>) => (
  <HelpPage title="设备故障帮助" navigation={navigation}>
    <Title3TextV2>获取帮助请致电朔川客服</Title3TextV2>
    <Title3TextV2 selectable color="#6AB2EF">
      {device.brandServiceTel}
    </Title3TextV2>
    <BodyTextV2 color="gray70">① 请告知客服故障设备的序列号。当前故障设备序列号为：{device.serialNumber}</BodyTextV2>
    <BodyTextV2 color="gray70">② 请向我们详细描述马桶出现的问题，我们将根据实际情况为你提供合适的解决方案。</BodyTextV2>
  </HelpPage>
);

export default withToilet(observer(DeviceFaultHelp));
