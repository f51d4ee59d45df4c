import { makeObservable, observable, runInAction } from 'mobx';

import { flag } from '../../ground/readers';
import type { Session } from '../../ground/session';

export const USER_GUIDE_CATEGORIES = { JOURNEY_4_FIRST_START: 'journey4FirstStart' } as const;

export type UserGuideCategory = 'journey' | 'spectrum' | 'journeyJoined' | 'talvenu' | 'journey4FirstStart';

/** Which guides the person has seen already. The server remembers it, for all their phones. */
export class UserGuideManager {
  state: 'init' | 'loading' | 'finish' | 'failed' = 'init';

  // Where nothing is known, a guide had better stay away than come twice.
  journeyClicked = true;
  spectrumClicked = true;
  journeyJoinedClicked = false;
  talvenuClicked: boolean | null | undefined = false;
  journey4FirstStart = false;

  /** What the server has taken in. A read from before that does not undo it. */
  private readonly done = new Set<UserGuideCategory>();

  constructor(readonly session: Session) {
    makeObservable(this, {
      state: observable,
      journeyClicked: observable,
      spectrumClicked: observable,
      journeyJoinedClicked: observable,
      talvenuClicked: observable,
      journey4FirstStart: observable,
    });
    void this.refresh();
  }

  async refresh() {
    runInAction(() => (this.state = 'loading'));
    const journey = await this.queryData('journey');
    const spectrum = await this.queryData('spectrum');
    const journeyJoined = await this.queryData('journeyJoined');
    const talvenu = await this.queryData('talvenu');
    const journey4 = await this.queryData('journey4FirstStart');
    const isSeen = (category: UserGuideCategory, clicked?: boolean | null) => this.done.has(category) || (clicked ?? true);
    runInAction(() => {
      this.journeyClicked = isSeen('journey', journey);
      this.spectrumClicked = isSeen('spectrum', spectrum);
      this.journeyJoinedClicked = isSeen('journeyJoined', journeyJoined);
      this.talvenuClicked = this.done.has('talvenu') || talvenu;
      this.journey4FirstStart = isSeen('journey4FirstStart', journey4);
      this.state = 'finish';
    });
  }

  /** Whether the person has seen this guide; nothing where the server does not say. */
  async queryData(category: UserGuideCategory) {
    try {
      const { clicked } = Object(await this.ask('GET', category)) as { clicked?: unknown };
      return flag(clicked);
    } catch (error) {
      console.error('Failed to fetch user guide clicked data', error);
      runInAction(() => (this.state = 'failed'));
      return undefined;
    }
  }

  /** Says that the person has seen this guide. The fields above follow with the next refresh. */
  async updateData(category: UserGuideCategory) {
    try {
      await this.ask('PUT', category);
      this.done.add(category);
    } catch (error) {
      console.error('Failed to update user guide clicked data', error);
    }
  }

  private ask(method: 'GET' | 'PUT', id: UserGuideCategory) {
    const request = { method, params: { id } };
    return this.session.requestHealthCenterApi(`/users/${this.session.uid}/user_guide`, { request });
  }
}
