import type { WifiNetwork } from '../../bluetooth/ToiletBleConnection';
import type { AddDeviceProcedure } from './adding/AddDeviceProcedure';
import type { WifiConfigureAction } from './adding/WifiConfigureAction';
import type { ToiletDevice } from './ToiletDevice';
import type { Dipstick, UrineTestItem } from './toiletRecords';

interface OfToilet {
  device: ToiletDevice;
}

/** One page of the procedure, which `screen` names. The first opens the stack, and the others go onto it. */
interface ProcedurePage {
  procedure: AddDeviceProcedure;
  screen: string;
  params: object;
}

export interface DeviceRoutes {
  DeviceDiscovery: undefined;
  Devices: undefined;
  Device: OfToilet;
  DeviceInfo: OfToilet;
  DeviceAdd: undefined;
  SNAddDevice: { serialNumber: string };
  DeviceNotFound: { scan: () => void };
  /** Without a toilet only to try a reader: then nothing is kept. */
  FingerprintRegister: (OfToilet & { testItems?: readonly UrineTestItem[] }) | { debugDeviceMode: true };
  RemoteControllerPairing: OfToilet;
  DeviceEdit: OfToilet & { onSuccess?: () => void };
  RemoteController: OfToilet;
  DeviceWifi: Partial<OfToilet> | undefined;
  WifiNotFound: { fetch: () => void };
  DeviceWifiEdit: {
    /** One that the toilet sees; else the person names it. */
    wifi?: WifiNetwork;
    action: WifiConfigureAction;
    /** Goes on once the toilet has joined. */
    next: (closeForm: () => void) => void;
  };
  DipstickInfo: { dipstick: Dipstick };
  DeviceFaultHelp: OfToilet;
  DeviceNetworkHelp: Partial<OfToilet> | undefined;
  MiniProgramsQR: OfToilet;
  DeviceMessages: { channelId: string; title: string } | undefined;
  HelpAndDeviceInstructor: OfToilet;
  ADProc_ValidPassword_Start: ProcedurePage;
  ADProc_Add_Start: ProcedurePage;
  ADProc_Wifi_Start: ProcedurePage;
  AutoTest: { deviceId: string };
  AutoTestConfig: { deviceId: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DeviceRoutes {}
  }
}
