import type { Route } from '../server/routes';
import type { Account } from './Accounts';

/** What the server knows for one feature. It is created with the simulator, and finds the other worlds there. */
export interface World {
  /** What it answers. */
  readonly routes: Route[];
  /** Gives a new account what everybody has. By then all worlds are there. */
  welcome?(account: Account): void;
  /** Gives the demo account something to look at, after its welcome. */
  fillDemoAccount?(demo: Account): void;
}

/** Something that is kept for each account, and begins like this. */
export function perAccount<Kept extends object>(begin: (uid: string) => Kept) {
  const kept = new Map<string, Kept>();
  return (uid: string) => {
    const found = kept.get(uid) ?? begin(uid);
    kept.set(uid, found);
    return found;
  };
}
