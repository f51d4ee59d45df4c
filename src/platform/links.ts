/** Addresses that others open: the browser, the telephone ("tel:"), the phone's settings. */
export interface Links {
  canOpen(url: string): Promise<boolean>;
  open(url: string): Promise<void>;
  /** This app's own page in the phone's settings. */
  openAppSettings(): Promise<void>;
}
