import { action, makeObservable, observable } from 'mobx';

import { clock } from '../../../ground/clock';
import { phone } from '../../../platform/phone';

/** One measured value. */
export interface TPResultItem {
  /** Of the index, such as "Weight". */
  id: string;
  name: string;
  value: number | string;
  unit?: string;
}

type Step = 'waiting' | 'asking' | 'uploading' | 'failed';

/** What a device has measured at one time, on its way to the server. */
export class Reading {
  step: Step = 'waiting';
  /** Chosen here, so that the server keeps one document however often it is sent. */
  readonly id = phone.ids.timeBased();

  constructor(
    readonly data: readonly TPResultItem[],
    /** More fields of the document. */
    readonly extraData: object = {},
    /** Unix seconds. */
    readonly startTime = clock.now() / 1000,
  ) {
    makeObservable(this, { step: observable, goTo: action });
  }

  /** Nothing else can be done with it just now. */
  get isBusy() {
    return this.step === 'asking' || this.step === 'uploading';
  }

  goTo(step: Step) {
    this.step = step;
  }
}
