import { computedStruct, makeObservable, observable, runInAction } from 'mobx';

import { RepeatingTask } from '../../ground/async';
import { Loadable } from '../../ground/Loadable';
import { anyId, expected, listOf, recordOf, text, type Read, type Reader } from '../../ground/readers';
import { forList } from '../../ground/requests';
import type { Session } from '../../ground/session';

const member = recordOf({}, { nickName: text });

/** What is known of each member, by uid. */
const readDetails: Reader<Record<string, Read<typeof member>>> = (value) =>
  Object.fromEntries(Object.entries(Object(value)).flatMap(([uid, known]) => [[uid, member(known) ?? {}]]));

/** A family whose members cannot be read is still there: without it, an invitation would begin another. */
const readMembers: Reader<string[]> = (value) => listOf(anyId)(value) ?? [];

const readFamilies = listOf(
  recordOf({ members: readMembers, details: readDetails }, { id: anyId, familyId: anyId, /** The group chat. */ convid: anyId }),
);

export type FamilyRecord = NonNullable<ReturnType<typeof readFamilies>>[number];

/** The families that the account belongs to. Others change them, too, so they are read again and again. */
export class UserFamilyManager {
  /** Whether the first load has ended, in whatever way. The next ones come by themselves, and nobody needs to see them. */
  hasTried = false;
  /** How the newest removal of a member goes, or went. */
  status: 'done' | 'loading' | 'error' = 'done';
  private readonly families: Loadable<readonly FamilyRecord[]>;
  private readonly reading = new RepeatingTask(() => this.load(), { repeatMillis: 10_000 });

  constructor(readonly session: Session) {
    this.families = new Loadable(() => this.request(), session);
    makeObservable(this, { user_families: computedStruct, hasTried: observable, status: observable });
  }

  get user_families() {
    return this.families.value ?? [];
  }

  /** Nobody knows yet whether there is a family. */
  get isUnknown() {
    return this.families.value === null;
  }

  start() {
    this.reading.start();
  }

  stop() {
    this.reading.stop();
  }

  /** When it fails, the last list stays. */
  load = async () => {
    await this.families.load();
    runInAction(() => (this.hasTried = true));
  };

  /** The family to invite relatives to. There is none only when the server says so: an invitation would begin another. */
  async findFamily() {
    if (!this.user_families.length) await this.families.loadOrFail();
    return this.user_families[0];
  }

  /**
   * Takes somebody out of the family with this `id`, also the person themselves, and reads the list again. Never rejects:
   * `status` tells how it went.
   */
  async removeMember(id: string, uid: string) {
    runInAction(() => (this.status = 'loading'));
    const path = `${this.path}/${encodeURIComponent(id)}`;
    const removal = this.session.requestHealthCenterApi(path, { request: { method: 'POST', body: { uid } } });
    const hasFailed = await removal.then(
      () => false,
      (error: unknown) => {
        console.warn('Failed to remove a member of the family', error);
        return true;
      },
    );
    await this.load();
    // The answer can get lost after the server has acted.
    const isThere = this.user_families.some((family) => family.id === id && family.members.includes(uid));
    runInAction(() => (this.status = hasFailed && isThere ? 'error' : 'done'));
  }

  private async request() {
    const answer = await this.session.requestHealthCenterApi(this.path, forList());
    return expected(readFamilies(answer), 'families');
  }

  private get path() {
    return `/users/${this.session.uid}/user_families`;
  }
}
