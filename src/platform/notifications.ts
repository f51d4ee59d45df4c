export interface Notifications {
  /** Whether the phone lets the app show any. */
  areAllowed(): Promise<boolean>;
}
