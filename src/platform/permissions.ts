export type PermissionName = 'camera' | 'photos';

/** "denied" can still be asked for, "blocked" only be changed in the phone's settings. */
export type PermissionState = 'unavailable' | 'denied' | 'blocked' | 'granted' | 'limited';

export interface Permissions {
  check(name: PermissionName): Promise<PermissionState>;
  /** Lets the phone ask the person, where it still may. */
  request(name: PermissionName): Promise<PermissionState>;
}
