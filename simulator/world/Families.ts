import { randomUUID } from 'node:crypto';

import { collection } from '../server/answers';
import { signedIn } from '../server/routes';
import type { Simulator } from '../Simulator';
import type { Account } from './Accounts';
import { ageGroupScreening } from './screening';
import type { World } from './World';

interface Family {
  id: string;
  familyId: string;
  /** The group conversation. */
  convid: string;
  members: string[];
  details: Record<string, { nickName: string }>;
}

/** Who belongs together, and sees each other's reports. */
export class Families implements World {
  readonly list: Family[] = [];

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/user_families', ({ account }) => collection(this.of(account.uid))),
  ];

  constructor(private readonly simulator: Simulator) {}

  add(...accounts: Account[]) {
    const [id, familyId, convid] = [randomUUID(), randomUUID(), randomUUID()];
    const details = Object.fromEntries(accounts.map(({ uid, profile }) => [uid, { nickName: profile.name ?? '' }]));
    this.list.push({ id, familyId, convid, members: accounts.map(({ uid }) => uid), details });
  }

  /** Whoever has gone is in none any more. */
  removePerson(uid: string) {
    for (const family of this.of(uid)) family.members.splice(family.members.indexOf(uid), 1);
  }

  of(uid: string) {
    return this.list.filter(({ members }) => members.includes(uid));
  }

  /** Everybody whose reports the account may see, itself first. */
  relativesOf({ uid }: Account) {
    return [...new Set([uid, ...this.of(uid).flatMap(({ members }) => members)])];
  }

  fillDemoAccount(demo: Account) {
    const { accounts, channels } = this.simulator;
    const father = {
      mobile: '13800138001',
      name: '林建国',
      gender: 'M',
      birth_date: Date.UTC(new Date().getFullYear() - 57, 0, 2) / 1000,
    } as const;
    const husband = { mobile: '13800138002', name: '陈立', gender: 'M', birth_date: Date.UTC(1992, 1, 9) / 1000 } as const;
    const theFather = accounts.add(father);
    this.add(theFather, demo, accounts.add(husband));
    channels.writeAdvice(theFather.uid, 'quorvel', ageGroupScreening);
  }
}
