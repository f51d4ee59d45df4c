/*
 * Names the device and toilet screens and the params that each takes, for the type checker alone,
 * so nothing here runs. An entry of `undefined` takes no params, `object | undefined` checks no
 * field, and the others spell out what a caller must hand over. The global declaration at the end
 * merges the table into React Navigation's own root list.
 */
import type { ToiletDevice } from './ToiletDevice';
import type { Dipstick, UrineTestItem } from './toiletRecords';

interface OfToilet {
  device: ToiletDevice;
}

export interface DeviceRoutes {
  DeviceDiscovery: undefined;
  Devices: undefined;
  Device: OfToilet;
  ThirdPartyDevice: object | undefined;
  DeviceInfo: OfToilet;
  ThirdPartyDeviceInfo: object | undefined;
  ThirdPartyDeviceEdit: object | undefined;
  DeviceAdd: undefined;
  SNAddDevice: { serialNumber: string };
  DeviceNotFound: object | undefined;
  /** Without a toilet only to try a reader: then nothing is kept. */
  FingerprintRegister: (OfToilet & { testItems?: readonly UrineTestItem[] }) | { debugDeviceMode: true };
  RemoteControllerPairing: OfToilet;
  DeviceEdit: OfToilet & { onSuccess?: () => void };
  RemoteController: OfToilet;
  /**
   * Partial makes `device` optional, so `{}` passes the checker as well as no params at all. The
   * screen must cope without a toilet.
   */
  DeviceWifi: Partial<OfToilet> | undefined;
  WifiNotFound: object | undefined;
  DeviceWifiEdit: object | undefined;
  DipstickInfo: { dipstick: Dipstick };
  DeviceFaultHelp: OfToilet;
  DeviceNetworkHelp: Partial<OfToilet> | undefined;
  MiniProgramsQR: OfToilet;
  DeviceMessages: { channelId: string; title: string } | undefined;
  HelpAndDeviceInstructor: OfToilet;
  TPDeviceDiscovery: object | undefined;
  TPDeviceBind: object | undefined;
  ThirdPartyDeviceTest: object | undefined;
  ADProc_ValidPassword_Start: object | undefined;
  ADProc_Add_Start: object | undefined;
  ADProc_Wifi_Start: object | undefined;
  AutoTest: { deviceId: string };
  AutoTestConfig: { deviceId: string };
}

/**
 * Only an interface can be merged into RootParamList in this way; a type alias would clash with
 * it.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends DeviceRoutes {}
  }
}
