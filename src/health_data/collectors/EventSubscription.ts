import type { Session } from '../../ground/session';
import type { DataRecord } from './DataAdapter';
import { Events } from './events';

export interface RecordFollower {
  readonly session: Session;
  /** `sender` is the collector that found the record, if one did. */
  updateRecord(record: DataRecord, from: { sender?: unknown }): unknown;
  deleteRecord(record: { id: string }): unknown;
}

interface Announcement {
  record?: DataRecord;
  sender?: unknown;
  recordId?: string;
}

/** While started, a collector hears of every record that is created, changed or deleted in the app. */
export class EventSubscription {
  private ends: (() => void)[] = [];

  constructor(private readonly collector: RecordFollower) {}

  start() {
    this.stop();
    this.ends = [
      this.follow(Events.RECORD_UPDATED, ({ record, sender }) => record && this.collector.updateRecord(record, { sender })),
      this.follow(Events.RECORD_DELETED, ({ recordId }) => recordId && this.collector.deleteRecord({ id: recordId })),
    ];
  }

  stop() {
    this.ends.forEach((end) => end());
    this.ends = [];
  }

  private follow(event: string, listener: (announcement: Announcement) => unknown) {
    const end = this.collector.session.eventStream?.on(event, (payload) => void listener(Object(payload)));
    return end ?? (() => {});
  }
}
