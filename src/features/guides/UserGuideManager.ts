import { makeObservable, observableRef, runInAction } from 'mobx';

import { Loadable } from '../../ground/Loadable';
import { flag } from '../../ground/readers';
import type { Session } from '../../ground/session';

export const USER_GUIDE_CATEGORIES = { JOURNEY_4_FIRST_START: 'journey4FirstStart' } as const;

const CATEGORIES = ['journey', 'spectrum', 'journeyJoined', 'talvenu', 'journey4FirstStart'] as const;

export type UserGuideCategory = (typeof CATEGORIES)[number];

type Seen = Partial<Record<UserGuideCategory, boolean | null>>;

/** Which guides the person has seen already. The server remembers it, for all their phones. */
export class UserGuideManager {
  private readonly seen: Loadable<Seen>;
  /** What was seen on this phone since the start. No answer undoes it. */
  private done: Seen = {};

  constructor(readonly session: Session) {
    this.seen = new Loadable(() => this.queryAll(), session);
    makeObservable<this, 'done'>(this, { done: observableRef });
    void this.refresh();
  }

  get state() {
    const { progress } = this.seen;
    return progress === 'loaded' ? 'finish' : progress;
  }

  // Where nothing is known, a guide had better stay away than come twice.
  get journeyClicked() {
    return this.isSeen('journey', true);
  }

  get spectrumClicked() {
    return this.isSeen('spectrum', true);
  }

  get journeyJoinedClicked() {
    return this.isSeen('journeyJoined', false);
  }

  get journey4FirstStart() {
    return this.isSeen('journey4FirstStart', false);
  }

  get talvenuClicked() {
    return this.done.talvenu ?? this.seen.value?.talvenu;
  }

  async refresh() {
    await this.seen.load();
  }

  /** Whether the person has seen this guide; nothing where the server does not say. */
  async queryData(category: UserGuideCategory) {
    try {
      const { clicked } = Object(await this.ask('GET', category)) as { clicked?: unknown };
      return flag(clicked);
    } catch (error) {
      console.error('Failed to fetch user guide clicked data', error);
      return undefined;
    }
  }

  /** The person has seen this guide, whether the server hears of it or not. */
  async updateData(category: UserGuideCategory) {
    runInAction(() => (this.done = { ...this.done, [category]: true }));
    try {
      await this.ask('PUT', category);
    } catch (error) {
      console.error('Failed to update user guide clicked data', error);
    }
  }

  private isSeen(category: UserGuideCategory, unlessLoaded: boolean) {
    const { value } = this.seen;
    return this.done[category] ?? (value ? (value[category] ?? true) : unlessLoaded);
  }

  private async queryAll() {
    const seen: Seen = {};
    for (const category of CATEGORIES) seen[category] = await this.queryData(category);
    return seen;
  }

  private ask(method: 'GET' | 'PUT', id: UserGuideCategory) {
    const request = { method, params: { id } };
    return this.session.requestHealthCenterApi(`/users/${this.session.uid}/user_guide`, { request });
  }
}
