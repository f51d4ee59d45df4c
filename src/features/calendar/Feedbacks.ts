import { anyRecord, listOf, text } from '../../ground/readers';
import { transformFromSirenArray, type RequestOptions } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { NetworkError } from '../../platform/http';
import { Feedback, readFeedback, type FeedbackCommand } from './Feedback';

interface FeedbackFilter {
  target?: string | null;
  after?: string | number | null;
  status?: string | null;
  limit?: number | null;
}

/**
 * Commands to the server, which plans what people do: their actions, journeys and tests. It carries them out in its own
 * time, and says so on a socket of those who are concerned. Each command can also be read back, until it is "closed".
 */
export class Feedbacks {
  constructor(private readonly session: Session) {}

  /** Completes with the id of the command. */
  async sendFeedback(target: string, content: FeedbackCommand) {
    const answer = await this.ask('', { request: { method: 'POST', body: { target, content } } });
    const id = text(anyRecord(answer).feedback_id);
    // It may have arrived all the same.
    if (!id) throw new NetworkError();
    return id;
  }

  async queryFeedbacks(filter: FeedbackFilter = {}) {
    const params = Object.fromEntries(Object.entries(filter).filter(([, value]) => value));
    const answer = await this.ask('', { request: { params }, config: { transformer: transformFromSirenArray } });
    return (listOf(readFeedback)(answer) ?? []).map((json) => this.build(json));
  }

  queryPendingFeedbacks(filter: FeedbackFilter = {}) {
    return this.queryFeedbacks(Object.assign(filter, { status: 'pending' }));
  }

  async queryFeedbackById(id: string) {
    return this.build(await this._queryFeedbackJSON(id));
  }

  _queryFeedbackJSON = async (id: string) => {
    const json = readFeedback(await this.ask(`/${encodeURIComponent(id)}`));
    if (!json) throw new Error(`The server sent no feedback ${id}`);
    return json;
  };

  private build(json: Feedback['json']) {
    return new Feedback(json, { queryJson: this._queryFeedbackJSON });
  }

  private ask(path: string, options?: RequestOptions) {
    return this.session.requestHealthCenterApi(`/users/${this.session.uid}/feedbacks${path}`, options);
  }
}
