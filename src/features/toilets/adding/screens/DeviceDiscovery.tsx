/*
 * Runs a search while Bluetooth is ready and turns its state into one of four views: Bluetooth not
 * ready, searching, nothing found, or a list of cards. Pressing the card of a toilet that the
 * account lacks begins a procedure through useAddDevice, and the progress of that procedure comes
 * back to mark the card. The footer stays below each of these views, and its help link hands a
 * function that searches afresh to the DeviceNotFound screen.
 */
import { StyleSheet, View } from 'react-native';

import { withBleEnv, type BleEnvProps } from '../../../../bluetooth';
import { ActivityState, BasicTypography, BleEnvNotReadyState, DeviceNotFoundTipsState } from '../../../../bluetooth/states';
import { Button } from '../../../../common/components/controls/Button';
import { goWx } from '../../../../common/components/phone/goWx';
import { BodyTextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { ToiletPicture } from '../../../../common/img/scenes/ToiletPicture';
import { CONFIG } from '../../../../ground/requests';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { FoundDeviceCard } from '../../shared/FoundDeviceCard';
import { useAddDevice } from '../useAddDevice';
import { useToiletDiscovery } from '../useToiletDiscovery';

const headerText = '添加设备';
const SEARCHING = '正在寻找您附近的澜栖设备...';

type DeviceDiscoveryProps = FromAppContext<'deviceManager' | 'localAdvices'> & BleEnvProps & ScreenProps<'DeviceDiscovery'>;

/** Finds the toilets near the phone, to add one. */
function DeviceDiscovery({ deviceManager, localAdvices, navigation, route, ...env }: DeviceDiscoveryProps) {
  const { colors } = useTheme();
  // While this is false no search runs and the searching view shows, so the view for Bluetooth
  // that is not ready can't flash up too early.
  const isSettled = env.inited && !env.onGuide;
  const [discovery, scan] = useToiletDiscovery(isSettled && env.ready);
  // `procedure` stays the last one begun even after it has ended, so the code below asks for
  // `progressing`, not for its presence.
  const [procedure, add] = useAddDevice({ deviceManager, localAdvices, navigation, route });

  function content() {
    if (isSettled && !env.ready) return <BleEnvNotReadyState {...env} headerText={headerText} />;
    // A missing discovery counts as searching. As soon as one toilet is found the list takes over,
    // though the scan still goes on.
    if (!discovery || (discovery.scanning && !discovery.peripherals.length)) {
      return <ActivityState headerText={headerText} descriptionText={SEARCHING} tips="请将马桶连接电源并移步马桶附近" />;
    }
    // Reached only when the scan is over and the list is empty.
    if (!discovery.peripherals.length) return <DeviceNotFoundTipsState headerText={headerText} onButtonPress={() => scan()} />;

    // Looked up while drawing and not stored, so the cards go by what deviceManager.devices holds
    // now.
    const toilets = discovery.peripherals.map((toilet) => ({
      toilet,
      device: deviceManager.devices.find((device) => toilet.isDeviceMatch(device)),
    }));
    // One adding at a time: with A known and B being added, the cards of A, B and C read added,
    // adding and new, and none of them takes a press.
    const isBusy = procedure?.progressing;
    // Known toilets go first, and within both groups the order of discovery is kept.
    return (
      <BasicTypography
        headerText={headerText}
        descriptionText={discovery.scanning ? SEARCHING : '已发现以下设备'}
        animating={discovery.scanning}
      >
        <View style={styles.list}>
          {[...toilets.filter(({ device }) => device), ...toilets.filter(({ device }) => !device)].map(({ toilet, device }) => (
            <FoundDeviceCard
              key={toilet.id}
              picture={<ToiletPicture close model="vB" width={56} />}
              title={device?.name || toilet.title}
              state={device ? 'added' : isBusy && procedure.peripheral.id === toilet.id ? 'adding' : 'new'}
              onPress={device || isBusy ? undefined : () => add(toilet)}
            />
          ))}
        </View>
      </BasicTypography>
    );
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      {content()}
      <View style={styles.footer}>
        <Button style={[styles.shop, { borderColor: colors.gray35 }]} onPress={() => void goWx(CONFIG.wx_shop)}>
          <BodyTextV2>无设备？点击购买</BodyTextV2>
        </Button>
        <Button
          accessibilityRole="link"
          style={styles.help}
          onPress={() => navigation.navigate('DeviceNotFound', { scan: () => scan({ clear: true }) })}
        >
          <BodyTextV2 color="gray50">
            无法绑定？<BodyTextV2>点我试试</BodyTextV2>
          </BodyTextV2>
        </Button>
      </View>
    </View>
  );
}

export default withBleEnv(withAppContext(['deviceManager', 'localAdvices'])(DeviceDiscovery));

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { gap: 12, marginTop: 24 },
  footer: { paddingHorizontal: 24, paddingBottom: 8 },
  shop: { minHeight: 48, borderWidth: 1, borderRadius: 24 },
  help: { minHeight: 48 },
});
