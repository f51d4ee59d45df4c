/*
 * Keeps a WifiConfigureOperator while Bluetooth is ready and picks the view from its state:
 * connecting, fetching, failed, no networks, or the list. A chosen network goes to the
 * DeviceWifiEdit screen together with an action made by the operator, and the `next` given along
 * brings the result back here. With a live procedure in the params the result is passed on to it;
 * otherwise this screen shows the success itself.
 */
import { useState } from 'react';

import { withBleEnv, type BleEnvProps } from '../../../../bluetooth';
import { useWhile } from '../../../../bluetooth/procedures/useWhile';
import { ActivityState, BleEnvNotReadyState, ErrorTipsState, SuccessState } from '../../../../bluetooth/states';
import type { WifiNetwork } from '../../../../bluetooth/ToiletBleConnection';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { WifiJoined } from '../../../../common/img/scenes/ToiletMoments';
import { closeScreen } from '../../../../navigation/closeScreen';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { reloadDevicesSoon } from '../../reloadDevicesSoon';
import { liveToilet } from '../../ToiletDevice';
import { NetworkList } from '../components/NetworkList';
import { WifiNotFoundTipsState } from '../components/WifiNotFoundTipsState';
import { liveHandle } from '../ProcedurePageHandle';
import { WifiConfigureOperator } from '../WifiConfigureOperator';

const headerText = '配置设备WIFI';
const LOST = ['1. 设备连接已断开', '2. 请重试'];

type DeviceWifiProps = FromAppContext<'deviceManager'> & BleEnvProps & ScreenProps<'DeviceWifi'>;

/** Brings a toilet into a network that it sees: one of the account, or one that is being added. */
function DeviceWifi({ deviceManager, navigation, route, ...env }: DeviceWifiProps) {
  const procedure = liveHandle(route.params);
  const [joined, setJoined] = useState<string>();
  const isSettled = env.inited && !env.onGuide;
  // The start gives back the operator and the way to let it go. `connect` is not awaited, since
  // its progress and its errors are read from the operator's fields below.
  const [operator, reconnect] = useWhile(isSettled && env.ready, () => {
    const started = new WifiConfigureOperator({ device: liveToilet(route.params), procedure });
    void started.connect();
    return [started, () => started.disconnect()];
  });

  // Comes before the checks of Bluetooth and the operator, so a success stays in view even if the
  // link is lost afterwards.
  if (joined) {
    const description = `成功加入“${joined}”`;
    return (
      <SuccessState
        headerText={headerText}
        descriptionText={description}
        image={<WifiJoined />}
        onButtonPress={() => closeScreen(navigation, route.key)}
      />
    );
  }
  if (isSettled && !env.ready) return <BleEnvNotReadyState {...env} headerText={headerText} />;
  if (!operator || operator.connecting) return <Working on="正在连接设备..." />;
  if (operator.fetching) return <Working on="正在获取设备信息..." />;

  const { disconnected, connectError, fetchError, wifiList } = operator;
  // Both can hold at once, as when the link drops during a fetch. The lost link then wins, and
  // LOST fills in when connectError has no tips.
  if (disconnected || fetchError) {
    return (
      <ErrorTipsState
        headerText={headerText}
        descriptionText={disconnected ? '配置设备WIFI失败' : '无法获取设备状态'}
        tips={(disconnected ? connectError : fetchError)?.tips ?? LOST}
        buttonText={procedure ? procedure.cancelText : '重试'}
        onButtonPress={procedure ? procedure.cancel : reconnect}
      />
    );
  }
  const fetch = () => void operator.fetch();
  // A fetch that brings no networks is not an error. It has its own tips, and its button asks the
  // same operator again.
  if (!wifiList.length) return <WifiNotFoundTipsState onButtonPress={fetch} />;

  function showJoined(wifi: WifiNetwork | undefined, closeForm: () => void) {
    if (wifi) reloadDevicesSoon(deviceManager);
    // `wifi` is undefined when the person has typed the name of a network. Without a procedure,
    // the list is then fetched again instead of a success being shown.
    if (procedure) procedure.next();
    else if (wifi) setJoined(wifi.ssid);
    else fetch();
    closeForm();
  }
  const choose = (wifi?: WifiNetwork) =>
    navigation.navigate('DeviceWifiEdit', {
      wifi,
      action: operator.createWifiConfigureAction(),
      // Binds the chosen network here, so the form needs to hand over nothing but the way to close
      // itself.
      next: (closeForm) => showJoined(wifi, closeForm),
    });
  return <NetworkList networks={wifiList} onChoose={choose} onMiss={() => navigation.navigate('WifiNotFound', { fetch })} />;
}

export default withBleEnv(withAppContext(['deviceManager'])(DeviceWifi));

const Working = ({ on }: { on: string }) => (
  <ActivityState headerText={headerText} descriptionText={on} tips="请将马桶连接电源并移步马桶附近" />
);
