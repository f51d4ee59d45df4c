import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import { listOf, number, recordOf, text, type Read, type Reader } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { anyId } from './spectrumData';

const numberOrText: Reader<number | string> = (value) => number(value) ?? text(value);

const readItems = listOf(
  recordOf(
    { id: anyId },
    {
      name: text,
      level: text,
      /** How it was before, the oldest first. */
      trend: listOf(recordOf({}, { level: text })),
      /** An index has a value, measured at a time; a risk has a state. */
      value: numberOrText,
      unit: text,
      at: number,
      state: text,
    },
  ),
);

const readAttention = recordOf({ attention: recordOf({}, { risks: readItems, facts: readItems }) }, {});

export type AttentionData = Read<typeof readAttention>['attention'];
export type AttentionCategory = 'risks' | 'facts';
export type AttentionItem = NonNullable<AttentionData[AttentionCategory]>[number];

/** What the person, or the relative whom they have chosen, keeps an eye on. */
export class HealthAttentionDataManager {
  state: 'init' | 'loading' | 'running' | 'failed' = 'init';
  selectedUid: string;
  /** Always of the chosen person. */
  attentionData: AttentionData = {};
  private newestLoad = 0;

  constructor(readonly session: Session) {
    this.selectedUid = session.uid;
    makeObservable(this, { state: observable, selectedUid: observable, attentionData: observableRef });
    void this.getAttentionFacts();
  }

  async getAttentionFacts() {
    const load = ++this.newestLoad;
    runInAction(() => (this.state = 'loading'));
    try {
      const path = `/users/${this.session.uid}/attentions/${encodeURIComponent(this.selectedUid)}`;
      const answer = readAttention(await this.session.requestHealthCenterApi(path));
      this.finish(load, 'running', answer?.attention ?? this.attentionData);
    } catch (error) {
      console.error('Failed to fetch attention facts', error);
      this.finish(load, 'failed', {});
    }
  }

  async switchUser(uid: string) {
    runInAction(() => {
      if (uid !== this.selectedUid) this.attentionData = {};
      this.selectedUid = uid;
    });
    await this.getAttentionFacts();
  }

  /** After a change of what the person follows, which a relative's data does not show. */
  async load() {
    if (this.selectedUid === this.session.uid) await this.getAttentionFacts();
  }

  /** A later load answers for whoever is chosen by then. */
  private finish(load: number, state: 'running' | 'failed', data: AttentionData) {
    if (load !== this.newestLoad) return;
    runInAction(() => {
      this.attentionData = data;
      this.state = state;
    });
  }
}
