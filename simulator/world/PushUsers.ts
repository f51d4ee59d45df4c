/** Whom each phone receives pushes for, and what it said about them. */
export class PushUsers {
  private readonly devices = new Map<string, { uids: string[]; states: Map<string, object> }>();

  ofDevice(udid: string) {
    const device = this.devices.get(udid) ?? { uids: [], states: new Map<string, object>() };
    this.devices.set(udid, device);
    return device;
  }

  /** The phones that a push to this account goes to. */
  devicesOf(uid: string) {
    return [...this.devices].filter(([, { uids }]) => uids.includes(uid)).map(([udid]) => udid);
  }
}
