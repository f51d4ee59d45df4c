import { TPDeviceBinder } from './adding/TPDeviceBinder';
import type { TPDiscovery } from './adding/TPDiscovery';
import { LZBracelet } from './bracelet/LZBracelet';
import { LZDeviceBinder } from './bracelet/LZDeviceBinder';
import { LZDiscovery } from './bracelet/LZDiscovery';
import { Sphygmomanometer } from './meter/Sphygmomanometer';
import { SphygmomanometerDiscovery } from './meter/SphygmomanometerDiscovery';
import { ICFatScaleDevice } from './scale/ICFatScaleDevice';
import { ICFatScaleDiscovery } from './scale/ICFatScaleDiscovery';
import { TSECFatScale } from './scale/TSECFatScale';
import { TSECFatScaleDiscovery } from './scale/TSECFatScaleDiscovery';
import type { TPDevice, TPDeviceParts } from './TPDevice';
import type { TPDeviceManager } from './TPDeviceManager';

interface DeviceKind {
  /** What drives it. */
  Device: new (parts: TPDeviceParts) => TPDevice;
  /** What finds new ones. */
  Discovery: new (type: string, tpDeviceManager: TPDeviceManager) => TPDiscovery;
  /** What adds one to the account. */
  Binder: typeof TPDeviceBinder;
}

/** What the app can use, by what the ids of these devices begin with. Others of the account are listed, and no more. */
export const deviceKinds: ReadonlyMap<unknown, DeviceKind> = new Map([
  [TSECFatScale.TYPE, { Device: TSECFatScale, Discovery: TSECFatScaleDiscovery, Binder: TPDeviceBinder }],
  [ICFatScaleDevice.TYPE, { Device: ICFatScaleDevice, Discovery: ICFatScaleDiscovery, Binder: TPDeviceBinder }],
  [Sphygmomanometer.TYPE, { Device: Sphygmomanometer, Discovery: SphygmomanometerDiscovery, Binder: TPDeviceBinder }],
  [LZBracelet.TYPE, { Device: LZBracelet, Discovery: LZDiscovery, Binder: LZDeviceBinder }],
]);
