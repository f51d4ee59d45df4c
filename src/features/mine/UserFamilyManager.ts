import { makeObservable, observableStruct, runInAction } from 'mobx';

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
  private readonly reading = new RepeatingTask(() => this.load(), { repeatMillis: 10_000 });

  constructor(readonly session: Session) {
    makeObservable(this, { user_families: observableStruct });
  }

  start() {
    this.reading.start();
  }

  stop() {
    this.reading.stop();
  }

  /** When it fails, the last list stays. */
  async load() {
    try {
      const answer = await this.session.requestHealthCenterApi(`/users/${this.session.uid}/user_families`, {
        config: { transformer: transformFromSirenArray },
      });
      runInAction(() => (this.user_families = readFamilies(answer) ?? []));
    } catch (error) {
      console.warn('Failed to load the families', error);
    }
  }
}
