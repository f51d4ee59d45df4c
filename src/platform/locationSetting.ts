/** Whether the phone may find out where it is. While it may not, Android before 12 hears no Bluetooth device. */
export interface LocationSetting {
  isOn(): Promise<boolean>;
  /** Opens the phone's page for it. Completes with what holds when the person comes back. */
  openSettings(): Promise<boolean>;
}
