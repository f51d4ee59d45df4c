import { action, makeObservable, observable, observableRef } from 'mobx';

import { dateOf } from '../../ground/dates';
import { anyId, number, recordOf, text, unixTime, type Read } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { inMillis } from '../../ground/unixTime';
import type { DataRecord } from '../../health_data/collectors';

const readContent = recordOf(
  {},
  {
    /** Of the drink, or of the medicine. */
    title: text,
    /** The amount, or the dose. */
    value: (value) => number(value) ?? text(value),
    unit: text,
    /** Of a drink, as a fraction: 0.05 is 5 %. */
    alcohol_concentration: number,
    /** Of a medicine. */
    note: text,
  },
);

/** Times are Unix seconds, perhaps with a fraction. */
export const readRecord = recordOf(
  { doc_id: anyId, record_time: unixTime },
  { uid: anyId, category: text, content: readContent, created_time: unixTime, updated_time: unixTime },
);

export type RecordDocument = Read<typeof readRecord>;
export type RecordContent = Read<typeof readContent>;
export type RecordCategory = 'drinking' | 'medical';

/** A drink or a medicine that somebody took. */
export class RecordsData implements DataRecord {
  readonly id: string;
  at = 0;
  /** The day on which it was taken, such as "2024-03-09". */
  date = '';
  updatedAt = 0;
  json!: RecordDocument;

  constructor(
    json: RecordDocument,
    readonly session: Session,
  ) {
    this.id = json.doc_id;
    this.loadFromJson(json);
    makeObservable(this, {
      at: observable,
      date: observable,
      updatedAt: observable,
      json: observableRef,
      loadFromJson: action,
    });
  }

  loadFromJson(json: RecordDocument) {
    if (json.doc_id !== this.id) throw new Error(`The record ${this.id} cannot take in the record ${json.doc_id}`);
    this.at = inMillis(json.record_time);
    this.date = dateOf(this.at);
    this.updatedAt = inMillis(json.updated_time);
    this.json = json;
  }

  get doc_id() {
    return this.json.doc_id;
  }

  get uid() {
    return this.json.uid;
  }

  get category() {
    return this.json.category;
  }

  get content(): RecordContent {
    return this.json.content ?? {};
  }

  get record_time() {
    return this.json.record_time;
  }

  get created_time() {
    return this.json.created_time;
  }

  get updated_time() {
    return this.json.updated_time;
  }
}
