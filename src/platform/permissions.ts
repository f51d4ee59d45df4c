/** Before Android 12, Bluetooth has none of its own and counts as granted. An approximate location will do. */
export type PermissionName = 'bluetooth' | 'camera' | 'location' | 'photos';

/** "denied" can still be asked for, "blocked" only be changed in the phone's settings. */
export type PermissionState = 'unavailable' | 'denied' | 'blocked' | 'granted' | 'limited';

export interface Permissions {
  check(name: PermissionName): Promise<PermissionState>;
  /** Lets the phone ask the person, where it still may. The reason goes with the question. */
  request(name: PermissionName, reason?: string): Promise<PermissionState>;
}
