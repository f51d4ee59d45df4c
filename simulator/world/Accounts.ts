import { randomBytes } from 'node:crypto';

import type { LiveEvents } from '../server/LiveEvents';

export interface Profile {
  mobile: string;
  name?: string;
  gender?: 'M' | 'F';
  /** Unix seconds of midnight UTC. */
  birth_date?: number;
  /** In centimetres. */
  height?: number | string;
  /** In kilograms. */
  weight?: number | string;
  avatar?: { filename: string };
  tags?: string[];
}

export interface KnownAccount {
  uid: string;
  name: string;
}

/** Who somebody is. What a feature knows of them lies in its own world. */
export class Account {
  /** Turns false when the server ends the account's sign-ins; the app learns of it at its next start. */
  valid = true;
  /** The newest one. */
  token = '';
  private readonly tokens = new Set<string>();

  constructor(
    readonly uid: string,
    readonly profile: Profile,
  ) {
    this.signIn();
  }

  /** Makes a new token. Older ones stay good: a person may use two phones. */
  signIn() {
    this.token = randomBytes(24).toString('base64url');
    this.tokens.add(this.token);
    return this.token;
  }

  accepts(token: string) {
    return this.tokens.has(token);
  }
}

export class Accounts {
  private readonly accounts: Account[] = [];
  private lastUid = 10000;
  onAdd: (account: Account) => void = () => {};

  constructor(private readonly events: LiveEvents) {}

  add({ uid = String(++this.lastUid), ...profile }: Profile & { uid?: string }) {
    const taken = this.accounts.some((account) => account.uid === uid || account.profile.mobile === profile.mobile);
    if (taken) throw new Error(`There is an account with the uid ${uid} or the number ${profile.mobile} already`);
    const account = new Account(uid, profile);
    this.accounts.push(account);
    this.show();
    this.onAdd(account);
    return account;
  }

  /** Ends its sign-ins, too. The number is free for a new account. */
  remove(account: Account) {
    this.accounts.splice(this.accounts.indexOf(account), 1);
    this.show();
  }

  /** Tells phone pages who there is. */
  show() {
    this.events.show(
      'accounts',
      this.accounts.map(({ uid, profile: { name, mobile } }): KnownAccount => ({ uid, name: name ?? mobile })),
    );
  }

  ofUid(uid: string) {
    return this.accounts.find((account) => account.uid === uid);
  }

  ofMobile(mobile: string) {
    return this.accounts.find(({ profile }) => profile.mobile === mobile);
  }

  ofToken(token = '') {
    return this.accounts.find((account) => account.accepts(token));
  }
}
