import type { TPPeripheral } from './adding/TPDiscovery';
import type { TPDevice } from './TPDevice';

interface OfDevice {
  device: TPDevice;
}

export interface MeasuringDeviceRoutes {
  ThirdPartyDevice: OfDevice;
  ThirdPartyDeviceInfo: OfDevice;
  ThirdPartyDeviceEdit: OfDevice & { onSuccess?: (device?: TPDevice) => void };
  /** Each `deviceType` is the key of a kind. */
  TPDeviceDiscovery: { deviceType: string };
  TPDeviceBind: { peripheral: TPPeripheral; deviceName: string };
  /** Without the whole `id` of a device, the first one of the kind measures. */
  ThirdPartyDeviceTest: { deviceType: string; id?: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MeasuringDeviceRoutes {}
  }
}
