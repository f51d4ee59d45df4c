/*
 * Turns a query for a stretch of time into a request for one channel's messages, and the documents
 * in the answer into records. The inherited ask gets the path, the parameters, the reader and the
 * function that builds a record.
 */
import type { Session } from '../../../ground/session';
import { DataAdapter, type Query } from '../../../health_data/collectors/DataAdapter';
import { MessageRecord, readMessage, type MessageDocument } from './MessageRecord';

/** The messages of one channel. Bounds go to the server as they are: both count in seconds. */
export class MessageDataAdapter extends DataAdapter<MessageRecord> {
  constructor(
    readonly session: Session,
    private readonly channel: string,
    private readonly filter: { category?: string } = {},
  ) {
    super();
  }

  /**
   * Without an order the newest messages come first, so reverse is true; any order but 'desc'
   * makes it false.
   */
  _query({ startTime, endTime, limit, order = 'desc' }: Query) {
    const { uid } = this.session;
    // Encoding keeps a channel id with a slash within one part of the path.
    const path = `/users/${uid}/user_message_channels/${encodeURIComponent(this.channel)}`;
    const params = {
      owner: uid,
      reverse: order === 'desc',
      ts_field: 'created_time',
      after: startTime,
      before: endTime,
      limit,
      category: this.filter.category,
    };
    return this.ask(path, params, readMessage, (json) => this.buildArticle(json));
  }

  buildArticle(json: MessageDocument) {
    return new MessageRecord(json);
  }

  /** The app writes none itself. */
  isAdapterRecord(_record: unknown): _record is MessageRecord {
    return false;
  }
}
