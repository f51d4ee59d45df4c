import { action, makeObservable, observable, observableRef } from 'mobx';

import { number, recordOf, text, type Read } from '../../../../ground/readers';
import type { Session } from '../../../../ground/session';
import { inMillis } from '../../../../ground/unixTime';
import type { DataRecord } from '../../../health_data/collectors/DataAdapter';

/** What the server writes about two weeks. Times are Unix seconds. */
export const readWeekReport = recordOf(
  { _id: text, created_time: number, start_date: number, end_date: number },
  { type: text, provider: text, clinic_id: text, thread_id: text },
);

export type WeekReportDocument = Read<typeof readWeekReport>;

export class WeekReport implements DataRecord {
  readonly id: string;
  readonly session: Session;
  json!: WeekReportDocument;
  at = 0;
  updatedAt = 0;

  constructor(json: WeekReportDocument, { session }: { session: Session }) {
    this.id = json._id;
    this.session = session;
    this.loadFromJson(json);
    makeObservable(this, { json: observableRef, at: observable, updatedAt: observable, loadFromJson: action });
  }

  loadFromJson(json: WeekReportDocument) {
    if (json._id !== this.id) throw new Error(`The report ${this.id} cannot take in the report ${json._id}`);
    this.at = this.updatedAt = inMillis(json.created_time);
    this.json = json;
  }

  get uid() {
    return this.session.uid;
  }

  get type() {
    return this.json.type;
  }

  /** The first day, in Unix seconds like the last one. */
  get startDate() {
    return this.json.start_date;
  }

  get endDate() {
    return this.json.end_date;
  }
}
