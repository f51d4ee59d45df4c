export interface DeviceInformation {
  readonly brand: string;
  readonly model: string;
  /** Of Android or iOS, such as "14". */
  readonly systemVersion: string;
  readonly isEmulator: boolean;
  /** The installed version of the app, such as "2.3.1". */
  readonly appVersion: string;
}
