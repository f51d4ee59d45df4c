import { done, Refusal } from '../server/answers';
import { anyone, signedIn, type ResourceGroup } from '../server/routes';

const device = '/api/app_runtime/apps/:app/devices/:udid/push_users';

export const pushUsers: ResourceGroup = ({ pushUsers }) => [
  // Without a sign-in, so that a phone can also say that nobody is left on it.
  anyone(`PUT ${device}`, ({ params, body }) => {
    const users = body.users as { uid: string }[];
    if (!Array.isArray(users) || !users.every(({ uid }) => typeof uid === 'string')) {
      throw new Refusal(400, 'InvalidParameter', 'Expected a list of users');
    }
    pushUsers.ofDevice(params.udid).uids = users.map(({ uid }) => uid);
    return done;
  }),

  signedIn(`PUT ${device}/:uid`, ({ params, body }) => {
    pushUsers.ofDevice(params.udid).states.set(params.uid, body);
    return done;
  }),
];
