import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { withBleEnv, type BleEnvProps } from '../../../bluetooth';
import { useWhile } from '../../../bluetooth/procedures/useWhile';
import { ActivityState, BasicTypography, BleEnvNotReadyState, DeviceNotFoundTipsState } from '../../../bluetooth/states';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { FoundDeviceCard } from '../../toilets/shared/FoundDeviceCard';
import { deviceKinds } from '../deviceKinds';
import { deviceDrawings } from '../shared/deviceDrawings';
import { DevicePicture } from '../shared/DevicePicture';
import { ShopBanner } from '../shop/ShopBanner';

type DiscoveryProps = ScreenProps<'TPDeviceDiscovery'>;

export default function TPDeviceDiscoveryScreen({ navigation, route }: DiscoveryProps) {
  const { deviceType } = route.params ?? {};
  if (!deviceKinds.has(deviceType)) return <NothingToShow text="暂不支持添加该设备" />;
  return <Search key={String(deviceType)} type={String(deviceType)} navigation={navigation} />;
}

type SearchProps = FromAppContext<'tpDeviceManager'> & BleEnvProps & Pick<DiscoveryProps, 'navigation'> & { type: string };

/** Finds the devices of one kind near the phone, to add one. */
const Search = withBleEnv(
  withAppContext(['tpDeviceManager'])(function Search({ type, tpDeviceManager, navigation, ...env }: SearchProps) {
    const [discovery] = useState(() => new (deviceKinds.get(type)!.Discovery)(type, tpDeviceManager));
    const isSettled = env.inited && !env.onGuide;
    const [running] = useWhile(isSettled && env.ready, () => {
      discovery.scan();
      return [discovery, () => discovery.stopScan()];
    });
    useEffect(() => () => discovery.destroy(), [discovery]);
    useEffect(() => tpDeviceManager.ensureDevices(), [tpDeviceManager]);

    const { deviceName, tips = `请打开${deviceName}并靠近手机`, scanning, peripherals } = discovery;
    const headerText = `添加${deviceName}`;
    const searching = `正在搜索您附近的${deviceName}...`;

    if (isSettled && !env.ready) return <BleEnvNotReadyState {...env} headerText={headerText} />;
    if (peripherals.length) {
      return (
        // Only the list of the account's devices tells which of them are new.
        <LoadGuard state={tpDeviceManager.state} onRetry={tpDeviceManager.reloadDevices}>
          <BasicTypography
            headerText={headerText}
            descriptionText={scanning ? searching : `已发现以下${deviceName}`}
            animating={scanning}
          >
            <View style={styles.list}>
              {peripherals.map((peripheral) => (
                <FoundDeviceCard
                  key={peripheral.id}
                  picture={<DevicePicture type={type} width={80} />}
                  title={peripheral.name}
                  state={peripheral.isBound ? 'added' : 'new'}
                  onPress={peripheral.isBound ? undefined : () => navigation.navigate('TPDeviceBind', { peripheral, deviceName })}
                />
              ))}
            </View>
          </BasicTypography>
        </LoadGuard>
      );
    }
    if (!running || scanning) {
      return (
        <ActivityState headerText={headerText} descriptionText={searching} tips={tips} picture={deviceDrawings.get(type)}>
          <View style={styles.shop}>
            <ShopBanner type={type} />
          </View>
        </ActivityState>
      );
    }
    return (
      <DeviceNotFoundTipsState
        headerText={headerText}
        descriptionText={`找不到${deviceName}`}
        tips={[`请检查${deviceName}是否开机，同时尽可能让手机与${deviceName}靠近`]}
        onButtonPress={() => discovery.scan()}
      />
    );
  }),
);

const styles = StyleSheet.create({ list: { gap: 12, marginTop: 24 }, shop: { marginTop: 32 } });
