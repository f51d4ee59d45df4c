import { randomUUID } from 'node:crypto';

import { clock } from '../clock';
import { collection, done, Refusal } from '../server/answers';
import { anyone, signedIn } from '../server/routes';
import type { Simulator } from '../Simulator';
import type { Account } from './Accounts';
import { pictureFile } from './pictures';
import { ageGroupScreening } from './screening';
import type { World } from './World';

interface Family {
  id: string;
  familyId: string;
  /** The group conversation. */
  convid: string;
  members: string[];
}

/** Who belongs together, and sees each other's reports. */
export class Families implements World {
  readonly list: Family[] = [];

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/user_families', ({ account }) =>
      collection(this.of(account.uid).map((family) => ({ ...family, details: this.detailsOf(family) }))),
    ),

    signedIn('POST /api/health_center/users/:uid/user_families/:id', ({ account, params, body }) => {
      const family = this.of(account.uid).find(({ id }) => id === params.id);
      const uid = String(body.uid);
      if (!family?.members.includes(uid)) throw new Refusal(400, 'InvalidParameter', 'There is no such member');
      this.part(family, uid);
      return done;
    }),

    // From the phone page, where somebody plays the relative who got the card.
    anyone('POST /simulator/relatives', ({ body: { inviter, familyId } }) => {
      this.join(String(inviter), familyId);
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  add(...accounts: Account[]) {
    const [id, familyId, convid] = [randomUUID(), randomUUID(), randomUUID()];
    const family: Family = { id, familyId, convid, members: accounts.map(({ uid }) => uid) };
    this.list.push(family);
    this.simulator.talks.open({ convid, type: 'family_conversation', name: '家庭亲友', members: family.members });
    return family;
  }

  /** Somebody new follows an invitation. The first one begins a family. */
  private join(inviterUid: string, invitedTo: unknown) {
    const inviter = this.simulator.accounts.ofUid(inviterUid);
    if (!inviter) throw new Refusal(400, 'InvalidParameter', 'Nobody has sent this invitation');
    // Whoever sends two cards before the first is accepted has no family to name in either.
    const known = this.of(inviterUid);
    const family = known.find(({ familyId }) => familyId === invitedTo) ?? known[0] ?? this.add(inviter);
    const { uid } = this.simulator.addPerson({ name: '新亲友' });
    family.members.push(uid);
    this.simulator.talks.noteMember(family.convid, uid, 'join');
  }

  /** By the names that they have now. */
  private detailsOf({ members }: Family) {
    const nickNameOf = (uid: string) => this.simulator.accounts.ofUid(uid)?.profile.name ?? '';
    return Object.fromEntries(members.map((uid) => [uid, { nickName: nickNameOf(uid) }]));
  }

  private part({ members, convid }: Family, uid: string) {
    members.splice(members.indexOf(uid), 1);
    this.simulator.talks.noteMember(convid, uid, 'leave');
  }

  /** Whoever has gone is in none any more. */
  removePerson(uid: string) {
    for (const family of this.of(uid)) this.part(family, uid);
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
      gender: 'M' as const,
      avatar: this.portrait('old-man'),
      birth_date: Date.UTC(clock.dayjs().year() - 57, 0, 2) / 1000,
      /** He is in the research on heart failure. */
      tags: ['proj_x52'],
    };
    const husband = {
      mobile: '13800138002',
      name: '陈立',
      gender: 'M' as const,
      avatar: this.portrait('man-beard'),
      birth_date: Date.UTC(1992, 1, 9) / 1000,
    };
    const theFather = accounts.add(father);
    this.add(theFather, demo, accounts.add(husband));
    channels.writeAdvice(theFather.uid, 'quorvel', ageGroupScreening);
  }
  /** So that people are told apart by their faces. */
  private portrait(name: string) {
    const { storage } = this.simulator;
    const filename = storage.reserve('image/png');
    storage.find(filename)!.bytes = pictureFile(name);
    return { filename };
  }
}
