import type { DeviceManager } from '../DeviceManager';
import { reloadDevicesSoon } from '../reloadDevicesSoon';
import type { ToiletDevice } from '../ToiletDevice';
import { ReaderProcedure } from './ReaderProcedure';

interface PairingParts {
  device?: ToiletDevice;
  deviceManager?: DeviceManager;
}

/** Tells the first reader that speaks up which toilet it belongs to. */
export class RemoteControllerPairingProcedure extends ReaderProcedure {
  constructor(private readonly parts: PairingParts) {
    super('操作失败');
  }

  protected async execute() {
    const { device, deviceManager } = this.parts;
    const address = device?.ble.macAddress;
    if (!address) throw new Error('马桶设备尚未注册蓝牙信息');
    const connection = await this.connect(await this.findReader());
    this.setStatus('progress');
    const bytes = this._macAddressToBytes(address);
    await this.steps.run(() => connection.pairing(bytes));
    if (deviceManager) reloadDevicesSoon(deviceManager);
  }

  private _macAddressToBytes(address: string) {
    const bytes = address.split(':').map((part) => (/^[\da-f]+$/i.test(part) ? parseInt(part, 16) : NaN));
    if (bytes.length !== 6 || !bytes.every((byte) => byte <= 0xff)) throw new Error('设备蓝牙格式错误');
    return bytes;
  }
}
