import { makeObservable, observable, observableStruct, runInAction } from 'mobx';

import { RepeatingTask } from '../../ground/async';
import { listOf, recordOf, text, type Read, type Reader } from '../../ground/readers';
import { transformFromSirenArray } from '../../ground/requests';
import type { Session } from '../../ground/session';

const member = recordOf({}, { nickName: text });

/** What is known of each member, by uid. */
const readDetails: Reader<Record<string, Read<typeof member>>> = (value) =>
  Object.fromEntries(Object.entries(Object(value)).flatMap(([uid, known]) => [[uid, member(known) ?? {}]]));

const readFamilies = listOf(
  recordOf({ members: listOf(text), details: readDetails }, { id: text, familyId: text, /** The group chat. */ convid: text }),
);

export type FamilyRecord = NonNullable<ReturnType<typeof readFamilies>>[number];

/** The families that the account belongs to. Others change them, too, so they are read again and again. */
export class UserFamilyManager {
  user_families: readonly FamilyRecord[] = [];
  /** How the newest removal of a member goes, or went. */
  status: 'done' | 'loading' | 'error' = 'done';
  private newestLoad = 0;
  private readonly reading = new RepeatingTask(() => this.load(), { repeatMillis: 10_000 });

  constructor(readonly session: Session) {
    makeObservable(this, { user_families: observableStruct, status: observable });
  }

  start() {
    this.reading.start();
  }

  stop() {
    this.reading.stop();
  }

  /** When it fails, the last list stays. */
  async load() {
    const load = ++this.newestLoad;
    try {
      const answer = await this.session.requestHealthCenterApi(this.path, { config: { transformer: transformFromSirenArray } });
      // One that was asked before a removal would bring the member back.
      if (load === this.newestLoad) runInAction(() => (this.user_families = readFamilies(answer) ?? []));
    } catch (error) {
      console.warn('Failed to load the families', error);
    }
  }

  /** Takes somebody out of the family with this `id`, also the person themselves. Never rejects: `status` tells how it went. */
  async removeMember(id: string, uid: string) {
    runInAction(() => (this.status = 'loading'));
    try {
      const path = `${this.path}/${encodeURIComponent(id)}`;
      await this.session.requestHealthCenterApi(path, { request: { method: 'POST', body: { uid } } });
      runInAction(() => (this.status = 'done'));
    } catch (error) {
      console.warn('Failed to remove a member of the family', error);
      runInAction(() => (this.status = 'error'));
    }
  }

  private get path() {
    return `/users/${this.session.uid}/user_families`;
  }
}
