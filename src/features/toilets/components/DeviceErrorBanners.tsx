/*
 * Tests a toilet against a table of conditions and shows a banner for each one that holds, in the
 * order of the table. The conditions run while the observer renders, so a change in an observable
 * field they read brings a banner up or takes it away. Some banners end in a link that opens a
 * help screen with the same device.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';
import type { ToiletDevice } from '../ToiletDevice';

/**
 * The title is also the React key, so no two entries may share one. With help, the message ends in
 * a comma because the link's text continues the sentence.
 */
interface Trouble {
  applies: (device: ToiletDevice) => boolean;
  title: string;
  message: string;
  help?: 'DeviceFaultHelp' | 'DeviceNetworkHelp';
}

const TROUBLES: Trouble[] = [
  {
    applies: ({ urinalysisEnable }) => !urinalysisEnable,
    title: '尿检功能关',
    message: '设备尿检功能已关闭，可在页面下方设备出厂信息-尿检功能开关中打开',
  },
  {
    // A toilet without an ECG module is not in trouble; only a module that is present and switched
    // off counts.
    applies: ({ ecg }) => Boolean(ecg && !ecg.enable),
    title: '生物电检测功能关',
    message: '设备生物电检测功能已关闭，可在页面下方设备出厂信息-生物电功能开关中打开',
  },
  { applies: ({ deviceFault }) => deviceFault, title: '设备故障', message: '设备出现问题，', help: 'DeviceFaultHelp' },
  {
    applies: ({ networkDisconnected }) => networkDisconnected,
    title: '网络断开',
    message: '设备无法联网，',
    help: 'DeviceNetworkHelp',
  },
  {
    // This flag tells of the good state, as doorClosed does, so it is negated, unlike deviceFault
    // and networkDisconnected.
    applies: ({ waterPressure }) => !waterPressure,
    title: '水压不足',
    message: '自来水停水或水压过低，检测功能暂时关闭',
  },
  { applies: ({ doorClosed }) => !doorClosed, title: '仓门未关闭', message: '请将芯片仓仓门推回到位' },
];

/** What keeps the toilet from working as it should, and what helps. */
export const DeviceErrorBanners = observer(function DeviceErrorBanners({
  device,
  navigation,
}: {
  device: ToiletDevice;
  navigation: Navigation;
}) {
  const troubles = TROUBLES.filter(({ applies }) => applies(device));
  // Leaving early avoids an empty white card, as the container has padding and a background of its
  // own.
  if (!troubles.length) return null;
  return (
    <View style={styles.banners}>
      {troubles.map(({ title, message, help }) => (
        <View key={title} style={styles.banner}>
          <Icon icon={IconNames.ALERT} size={20} color="alert" style={styles.icon} />
          <View style={styles.texts}>
            <Title3TextV2 color="alert">{title}</Title3TextV2>
            <BodyTextV2 color="gray70">
              {message}
              {help && (
                <BodyTextV2 accessibilityRole="link" color="#6AB2EF" onPress={() => navigation.navigate(help, { device })}>
                  点击此查看帮助
                </BodyTextV2>
              )}
            </BodyTextV2>
          </View>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  banners: { gap: 16, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  banner: { flexDirection: 'row', gap: 8 },
  icon: { marginTop: 2 },
  texts: { flex: 1, gap: 2 },
});
