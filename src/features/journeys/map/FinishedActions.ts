import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import { clock } from '../../../ground/clock';
import { flag, listOf, recordOf, text } from '../../../ground/readers';
import type { Session } from '../../../ground/session';

interface Marks {
  /** They count on this day only. */
  date: string;
  ids: readonly string[];
  allFinished: boolean;
}

const readMarks = recordOf({ date: text }, { ids: listOf(text), allFinished: flag });

/** Which done actions of the day the person has collected on the map of a journey, and whether the day was celebrated. */
export class FinishedActions {
  /** Whether it is known what was collected before. */
  storageInit = false;
  private marks: Marks = { date: '', ids: [], allFinished: false };
  private readonly storeName: string;

  constructor(
    private readonly kvStore: Pick<Session['kvStore'], 'getItem' | 'setItem'>,
    journeyId: string,
  ) {
    this.storeName = `marked_finished_actions_${journeyId}`;
    makeObservable<this, 'marks'>(this, { storageInit: observable, marks: observableRef });
  }

  get markedFinishedActions() {
    return this.today.ids;
  }

  get journeyFinished() {
    return this.today.allFinished;
  }

  async read() {
    const stored = await this.kvStore.getItem<unknown>(this.storeName).catch((error: unknown) => {
      console.error('Cannot read what was collected', error);
    });
    const { date = '', ids = [], allFinished } = readMarks(stored) ?? {};
    runInAction(() => {
      this.marks = { date, ids, allFinished: allFinished === true };
      this.storageInit = true;
    });
  }

  readonly markFinishedAction = (id: string) => this.change({ ids: [...new Set([...this.markedFinishedActions, id])] });

  readonly markFinishedJourney = (allFinished: boolean) => this.change({ allFinished });

  async save() {
    if (!this.storageInit) return;
    await this.kvStore
      .setItem(this.storeName, this.today)
      .catch((error: unknown) => console.error('Cannot keep what was collected', error));
  }

  private get today(): Marks {
    const date = clock.today;
    return this.marks.date === date ? this.marks : { date, ids: [], allFinished: false };
  }

  private change(changes: Partial<Marks>) {
    runInAction(() => (this.marks = { ...this.today, ...changes }));
  }
}
