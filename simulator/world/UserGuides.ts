import { done, resource } from '../server/answers';
import { signedIn } from '../server/routes';
import type { Account } from './Accounts';
import { perAccount, type World } from './World';

const GUIDE = '/api/health_center/users/:uid/user_guide';

/** Which guides people have seen already. */
export class UserGuides implements World {
  readonly seenBy = perAccount(() => new Set<string>());

  readonly routes = [
    signedIn(`GET ${GUIDE}`, ({ account, query: { id = '' } }) => resource({ clicked: this.seenBy(account.uid).has(id) })),
    signedIn(`PUT ${GUIDE}`, ({ account, query: { id = '' } }) => {
      this.seenBy(account.uid).add(id);
      return done;
    }),
  ];

  fillDemoAccount({ uid }: Account) {
    for (const id of ['journey', 'spectrum', 'journeyJoined', 'talvenu', 'journey4FirstStart']) this.seenBy(uid).add(id);
  }
}
