import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { callNumber } from '../../../common/components/phone/callNumber';
import { UnScaleText } from '../../../common/components/text/UnScaleText';
import { Theme } from '../../../common/components/theme/legacyStyles';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import { CONFIG } from '../../../ground/requests';
import type { ToiletDeviceError } from '../../toilets/toiletRecords';
import { recentFailure } from '../results/shared/recentFailure';

interface Reason {
  title: string;
  lines: string[];
}

const reasons: Reason[] = [
  {
    title: '没有监测方案或不在检测时间范围内',
    lines: [
      '马桶会根据主治医生设定的监测方案决定当前是否需要进行检测。如果您没有监测方案，或如厕时间不在设置的时间范围内，马桶不会触发检测。',
    ],
  },
  {
    title: '其他可能的原因',
    lines: [
      '1. 检测启动后需要等待3-5分钟收到结果',
      '2. 没有录入指纹或指纹识别失败',
      '3. 马桶没有网络连接，结果无法上传到服务器',
      '4. 马桶存在设备故障，可以在设备列表中查看',
    ],
  },
];

/** Says why a test has brought no result. What a toilet has just reported comes first. */
const ToiletUrinalysisErrorHint = withAppContext(['deviceManager'])(function ToiletUrinalysisErrorHint({
  deviceManager,
}: FromAppContext<'deviceManager'>) {
  return (
    <SafeScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <UnScaleText style={styles.text}>如果您刚才进行了检测但还没有收到检测结果，可能是因为：</UnScaleText>
      {[...failedTest(recentFailure(deviceManager)), ...reasons].map(({ title, lines }) => (
        <View key={title} style={styles.card}>
          <UnScaleText style={[styles.text, styles.title]}>{title}</UnScaleText>
          {lines.map((line) => (
            <UnScaleText key={line} style={styles.text}>
              {line}
            </UnScaleText>
          ))}
        </View>
      ))}
      <UnScaleText style={styles.text}>若上述方法仍无法解决您的问题，请致电朔川健康以获得帮助。</UnScaleText>
      <Button style={styles.call} onPress={() => void callNumber(CONFIG.customer_service_number)}>
        <UnScaleText style={[styles.text, styles.callText]}>点此致电客服</UnScaleText>
      </Button>
    </SafeScrollView>
  );
});

export default ToiletUrinalysisErrorHint;

function failedTest(failure?: ToiletDeviceError): Reason[] {
  if (!failure) return [];
  const { time = 0, message = '' } = failure;
  const minutes = Math.max(1, Math.ceil((clock.now() / 1000 - time) / 60));
  return [{ title: `${dayjs.unix(time).format('H:mm')}（${minutes}分钟前）的检测遇到问题`, lines: [`原因：${message}`] }];
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#F7F7F7' },
  content: { gap: 16, padding: 16, paddingBottom: 64 },
  text: { fontSize: Theme.fonts.normalText, lineHeight: 24, color: Theme.palette.normalTextColor },
  card: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: Theme.palette.cardBackgroundColor },
  title: { fontWeight: '600' },
  call: { minHeight: 52, borderRadius: 26, backgroundColor: '#36C3BF' },
  callText: { fontWeight: '600', color: 'white' },
});
