export interface DeviceInformation {
  readonly brand: string;
  readonly model: string;
  readonly isEmulator: boolean;
  /** The installed version of the app, such as "2.3.1". */
  readonly appVersion: string;
}
