import { done, Refusal } from '../server/answers';
import { anyone, signedIn } from '../server/routes';
import type { World } from './World';

const device = '/api/app_runtime/apps/:app/devices/:udid/push_users';

/** Whom each phone receives pushes for, and what it said about them. */
export class PushUsers implements World {
  private readonly devices = new Map<string, { uids: string[]; states: Map<string, object> }>();

  readonly routes = [
    // Without a sign-in, so that a phone can also say that nobody is left on it.
    anyone(`PUT ${device}`, ({ params, body }) => {
      const users = body.users as { uid: string }[];
      if (!Array.isArray(users) || !users.every(({ uid }) => typeof uid === 'string')) {
        throw new Refusal(400, 'InvalidParameter', 'Expected a list of users');
      }
      this.ofDevice(params.udid).uids = users.map(({ uid }) => uid);
      return done;
    }),

    signedIn(`PUT ${device}/:uid`, ({ params, body }) => {
      this.ofDevice(params.udid).states.set(params.uid, body);
      return done;
    }),
  ];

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
