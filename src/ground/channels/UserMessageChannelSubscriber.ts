import { transformFromSirenArray } from '../requests';
import type { Session } from '../session';
import type { SocketReconnector } from '../sockets';
import { followChannel } from './followChannel';

export interface UserMessage {
  _id: string;
  /** Unix seconds, with a fraction. */
  created_time?: number;
}

/** Reads the messages after that time; nothing while another query runs, or when it fails. */
export type QueryMessages = (after: number, order?: 'desc' | 'asc') => Promise<UserMessage[] | undefined>;

interface UserMessageChannelSubscriberParts {
  session: Session;
  name: string;
  onChange?: (query: QueryMessages) => unknown;
}

/** Follows one channel of messages. Its owner decides what to read when something has come. */
export class UserMessageChannelSubscriber {
  private readonly session: Session;
  private readonly path: string;
  private readonly onChange: (query: QueryMessages) => unknown;
  private reconnector: SocketReconnector | null = null;
  private isQuerying = false;
  private isHandling = false;
  private hasChangedMeanwhile = false;

  constructor({ session, name, onChange = () => {} }: UserMessageChannelSubscriberParts) {
    this.session = session;
    this.path = `/users/${session.uid}/user_message_channels/${name}`;
    this.onChange = onChange;
  }

  start() {
    this.reconnector ??= followChannel(this.session, this.path, () => this.handleChange());
  }

  stop() {
    this.reconnector?.shutdown();
    this.reconnector = null;
  }

  query: QueryMessages = async (after, order = 'desc') => {
    if (this.isQuerying) return undefined;
    this.isQuerying = true;
    const messages = await this.read({ after, reverse: order === 'desc' });
    this.isQuerying = false;
    return messages;
  };

  /** The newest message before that time. */
  async queryLatest(before: number) {
    const messages = await this.read({ before, limit: 1, reverse: true });
    return messages?.[0];
  }

  private async read(params: { reverse: boolean; after?: number; before?: number; limit?: number }) {
    try {
      return await this.session.requestHealthCenterApi<UserMessage[]>(this.path, {
        request: { isAwaited: false, params: { owner: this.session.uid, ts_field: 'created_time', ...params } },
        config: { transformer: transformFromSirenArray },
      });
    } catch (error) {
      console.error(`Failed to read messages of ${this.path}`, error);
      return undefined;
    }
  }

  /** One change at a time. What is announced meanwhile may be too new for the answer that is on its way. */
  private async handleChange() {
    this.hasChangedMeanwhile = true;
    if (this.isHandling) return;
    this.isHandling = true;
    try {
      while (this.reconnector && this.hasChangedMeanwhile) {
        this.hasChangedMeanwhile = false;
        await this.onChange(this.query);
      }
    } finally {
      this.isHandling = false;
    }
  }
}
