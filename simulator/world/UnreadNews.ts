import { collection, done } from '../server/answers';
import { signedIn } from '../server/routes';
import type { Account } from './Accounts';
import { perAccount, type World } from './World';

type Kind = 'double_week_report' | 'report';

const UNREAD = '/api/health_center/users/:uid/unread';

/** Which kinds of reports hold something that the person has not seen. */
export class UnreadNews implements World {
  /** True once it was read. */
  readonly of = perAccount(() => new Map<string, boolean>());

  readonly routes = [
    signedIn(`GET ${UNREAD}`, ({ account }) =>
      collection([...this.of(account.uid)].map(([message_type, is_read]) => ({ message_type, is_read }))),
    ),
    signedIn(`PUT ${UNREAD}`, ({ account, body }) => {
      this.of(account.uid).set(String(body.message_type), true);
      return done;
    }),
  ];

  announce(uid: string, kind: Kind) {
    this.of(uid).set(kind, false);
  }

  fillDemoAccount({ uid }: Account) {
    this.announce(uid, 'report');
  }
}
