import { tipsFor } from '../../../bluetooth/procedures/tipsFor';
import type { DeviceManager } from '../DeviceManager';
import { reloadDevicesSoon } from '../reloadDevicesSoon';
import type { ToiletDevice } from '../ToiletDevice';
import { ReaderProcedure } from './shared/ReaderProcedure';

interface PairingParts {
  device?: ToiletDevice;
  deviceManager?: DeviceManager;
}

/** Tells the first reader that speaks up which toilet it belongs to. */
export class RemoteControllerPairingProcedure extends ReaderProcedure {
  constructor(private readonly parts: PairingParts) {
    super((error) => tipsFor(error, '操作失败'));
  }

  protected async execute() {
    const { device, deviceManager } = this.parts;
    const address = device?.ble.macAddress;
    if (!address) throw new Error('马桶设备尚未注册蓝牙信息');
    await this.pair(await this.findReader(), address);
    if (deviceManager) reloadDevicesSoon(deviceManager);
  }
}
