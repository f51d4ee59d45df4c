import { makeObservable, observable, runInAction } from 'mobx';

import { Loadable } from '../../ground/Loadable';
import { anyId, expected, listOf, number, recordOf, text, type Read, type Reader } from '../../ground/readers';
import { transformFromSirenFields } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { Events } from '../../health_data/collectors/events';

const PAUSE_MS = 500;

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

const readFollowed = recordOf({}, { risks: readItems, facts: readItems });
/** The server can leave it out for somebody who follows nothing. */
const readAttention = recordOf({ attention: (value) => readFollowed(value ?? {}) }, {});

export type AttentionData = Read<typeof readAttention>['attention'];
export type AttentionCategory = 'risks' | 'facts';
export type AttentionItem = NonNullable<AttentionData[AttentionCategory]>[number];

/** What the person, or the relative whom they have chosen, keeps an eye on. */
export class HealthAttentionDataManager {
  selectedUid: string;
  private readonly attention: Loadable<AttentionData>;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(readonly session: Session) {
    this.selectedUid = session.uid;
    this.attention = new Loadable(() => this.request(), session);
    makeObservable(this, { selectedUid: observable });
    void this.getAttentionFacts();
    for (const event of Object.values(Events)) session.eventStream?.on(event, () => this.readSoon());
  }

  get state() {
    const { state } = this.attention;
    return state === 'loaded' ? 'running' : state;
  }

  /** Always of the chosen person. */
  get attentionData(): AttentionData {
    return this.attention.value ?? {};
  }

  getAttentionFacts = async () => {
    await this.attention.load();
  };

  async switchUser(uid: string) {
    runInAction(() => {
      if (uid !== this.selectedUid) this.attention.hold(null);
      this.selectedUid = uid;
    });
    await this.getAttentionFacts();
  }

  /** After a change of what the person follows, which a relative's data does not show. */
  async load() {
    if (this.selectedUid === this.session.uid) await this.getAttentionFacts();
  }

  /** Each new report and reading can change a value that is followed, and many of them come at once. */
  private readSoon() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => void this.load(), PAUSE_MS);
  }

  private async request() {
    const path = `/users/${this.session.uid}/attentions/${encodeURIComponent(this.selectedUid)}`;
    const config = { transformer: transformFromSirenFields };
    return expected(readAttention(await this.session.requestHealthCenterApi(path, { config })), 'followed data').attention;
  }
}
