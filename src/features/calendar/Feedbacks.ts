import { compareStructural } from 'mobx';

import { Latch, sleep } from '../../ground/async';
import { clock, CLOCK_DOUBT } from '../../ground/clock';
import { anyId, anyRecord, expected, listOf } from '../../ground/readers';
import { forList, isRefusal, reasonOf, unlessMissing, unlessRefused, type RequestOptions } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { SocketReconnector } from '../../ground/sockets';
import { NetworkError } from '../../platform/http';
import { Feedback, readFeedback, type FeedbackCommand } from './Feedback';

/** How long people wait for a command. */
const PATIENCE_MS = 20_000;
const LOOK_AGAIN_MS = 500;
/** By then an answer has usually come. */
const ANSWER_MS = 2000;

export interface Wait {
  patienceMillis?: number;
  /** Asked again and again once the command is closed, where its outcome can show later. */
  isShown?: () => Promise<boolean>;
  /**
   * Whether the outcome is there, or nothing when nobody can see it. The server tells of news for every command, but need not
   * close each, nor remember it: after some news, this is asked, too, and once more at the end, as news can get lost.
   */
  hasWorked?: () => Promise<boolean | undefined>;
}

interface Follower {
  /** The server has carried out something. */
  onNews: () => void;
  /** The line stands, for the first time or again. */
  onLine: (hasMissedNews: boolean) => void;
}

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
  /** The ids of earlier commands, so that none passes for an equal one whose answer is missing. */
  private readonly sentIds = new Set<string>();
  private readonly followers = new Set<Follower>();
  private line: SocketReconnector | null = null;

  constructor(private readonly session: Session) {}

  /**
   * Sends a command, and completes once this very one is carried out: news of the server can be about any other. Else it fails
   * with a text for people. After the sign-out it just ends.
   */
  async carryOut(target: string, content: FeedbackCommand, { patienceMillis = PATIENCE_MS, isShown, hasWorked }: Wait = {}) {
    const sentAt = clock.now();
    let hasNews = false;
    const unfollow = this.follow({
      onNews: () => (hasNews = true),
      onLine: (hasMissedNews) => (hasNews ||= hasMissedNews),
    });
    const sent = this.sendFeedback(target, content);
    const isDone = async (isLastLook = false) => {
      // The server can be done long before it is known that its answer got lost.
      const id = await Promise.race([sent, sleep(ANSWER_MS)]);
      if (this.session.ended) return true;
      const look = id ? this.queryFeedbackById(id) : this.findSent(target, content, sentAt);
      const feedback = await (hasWorked ? look.catch(unlessMissing) : look).catch(unlessRefused);
      if (feedback?.status === 'closed') return !isShown || isShown();
      if (!hasWorked || !(hasNews || isLastLook)) return false;
      // Of a command that the server never got, no news can tell.
      return (await hasWorked().catch(() => false)) ?? (hasNews && Boolean(id || feedback));
    };
    await waitUntil(isDone, patienceMillis)
      .catch((error: unknown) => {
        throw new Error(reasonOf(error, '操作失败'), { cause: error });
      })
      .finally(unfollow);
  }

  /** Completes with the id of the command. When the answer gets lost, it looks whether the server has the command. */
  async sendFeedback(target: string, content: FeedbackCommand) {
    const sentAt = clock.now();
    const id = await this.post(target, content).catch(async (error: unknown) => {
      const sent = !isRefusal(error) && (await this.findSent(target, content, sentAt));
      if (!sent) throw error;
      return sent.id;
    });
    this.sentIds.add(id);
    return id;
  }

  /** All followers share one line. It closes once the last of them has called what this returns. */
  follow(follower: Follower) {
    this.followers.add(follower);
    this.line ??= this.openLine();
    return () => {
      this.followers.delete(follower);
      if (this.followers.size) return;
      this.line?.shutdown();
      this.line = null;
    };
  }

  async queryFeedbacks(filter: FeedbackFilter = {}) {
    const params = Object.fromEntries(Object.entries(filter).filter(([, value]) => value));
    const answer = await this.ask('', forList(params));
    return expected(listOf(readFeedback)(answer), 'commands').map((json) => this.build(json));
  }

  queryPendingFeedbacks(filter: FeedbackFilter = {}) {
    return this.queryFeedbacks(Object.assign(filter, { status: 'pending' }));
  }

  async queryFeedbackById(id: string) {
    return this.build(await this._queryFeedbackJSON(id));
  }

  _queryFeedbackJSON = async (id: string) =>
    expected(readFeedback(await this.ask(`/${encodeURIComponent(id)}`)), `feedback ${id}`);

  private openLine() {
    let hasMissedNews = false;
    return new SocketReconnector(() => {
      const connection = this.session.connectHealthCenterSocket(`/users/${this.session.uid}/journeys/journey_data_events`);
      connection.on('journey_data', () => this.followers.forEach(({ onNews }) => onNews()));
      connection.on('connect', () => this.followers.forEach(({ onLine }) => onLine(hasMissedNews)));
      connection.on('close', () => (hasMissedNews = true));
      return connection;
    });
  }

  private async post(target: string, content: FeedbackCommand) {
    const answer = await this.ask('', { request: { method: 'POST', body: { target, content } } });
    const id = anyId(anyRecord(answer).feedback_id);
    if (!id) throw new NetworkError();
    return id;
  }

  private async findSent(target: string, command: FeedbackCommand, sentAt: number) {
    const asSent: unknown = JSON.parse(JSON.stringify(command)); // without the fields that have no value
    return (await this.queryFeedbacks({ target })).find(
      ({ id, createdTime, content }) =>
        !this.sentIds.has(id) && createdTime >= sentAt - CLOCK_DOUBT * 1000 && compareStructural(content, asSent),
    );
  }

  private build(json: Feedback['json']) {
    return new Feedback(json, { queryJson: this._queryFeedbackJSON });
  }

  /** A spinner can hold the screen meanwhile. */
  private ask(path: string, options?: RequestOptions) {
    const request = { isAwaited: true, ...options?.request };
    return this.session.requestHealthCenterApi(`/users/${this.session.uid}/feedbacks${path}`, { ...options, request });
  }
}

async function waitUntil(isDone: (isLastLook?: boolean) => Promise<boolean>, patienceMillis: number) {
  const overdue = new Latch();
  void sleep(patienceMillis).then(() => overdue.free());
  while (!overdue.isFree()) {
    if (await Promise.race([isDone(), overdue.waitForFree()])) return;
    await Promise.race([sleep(LOOK_AGAIN_MS), overdue.waitForFree()]);
  }
  // A phone that was put away meanwhile has not looked for a long time.
  if (!(await Promise.race([isDone(true), sleep(ANSWER_MS)]))) throw new Error('超时');
}
