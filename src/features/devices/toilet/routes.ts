export interface DeviceRoutes {
  DeviceDiscovery: undefined;
  Devices: object | undefined;
  Device: object | undefined;
  ThirdPartyDevice: object | undefined;
  DeviceInfo: object | undefined;
  ThirdPartyDeviceInfo: object | undefined;
  ThirdPartyDeviceEdit: object | undefined;
  DeviceAdd: object | undefined;
  SNAddDevice: { serialNumber: string };
  DeviceNotFound: object | undefined;
  FingerprintRegister: object | undefined;
  RemoteControllerPairing: object | undefined;
  DeviceEdit: object | undefined;
  RemoteController: object | undefined;
  DeviceWifi: object | undefined;
  WifiNotFound: object | undefined;
  DeviceWifiEdit: object | undefined;
  DipstickInfo: object | undefined;
  DeviceFaultHelp: object | undefined;
  DeviceNetworkHelp: object | undefined;
  MiniProgramsQR: object | undefined;
  DeviceMessages: object | undefined;
  HelpAndDeviceInstructor: object | undefined;
  TPDeviceDiscovery: object | undefined;
  TPDeviceBind: object | undefined;
  ThirdPartyDeviceTest: object | undefined;
  ADProc_ValidPassword_Start: object | undefined;
  ADProc_Add_Start: object | undefined;
  ADProc_Wifi_Start: object | undefined;
  AutoTest: object | undefined;
  AutoTestConfig: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DeviceRoutes {}
  }
}
