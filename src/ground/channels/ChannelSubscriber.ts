import { Latch, sleep } from '../async';
import { Loadable } from '../Loadable';
import { expected } from '../readers';
import { isRefusal, transformFromSirenFields } from '../requests';
import type { Session } from '../session';
import type { SocketReconnector } from '../sockets';
import { followChannel } from './followChannel';

const WAKE_MS = 5000;

/** One thing that the server advises, reports or asks. */
export interface ChannelAdvice<Content extends object = Record<string, unknown>> {
  _id: string;
  channel: string;
  /** Unix seconds. */
  advise_time: number;
  /** `type` names the kind of advice, which the other fields belong to. */
  content: Content & { type?: string };
}

export interface ChannelState {
  advices?: Record<string, ChannelAdvice>;
}

/** The server can repeat the newest one whenever a line opens. */
interface Report {
  time: unknown;
}

interface ChannelSubscriberParts {
  session: Session;
  name: string;
  onChange?: (state: ChannelState) => unknown;
}

/** Follows one channel of advices, which is read as a whole each time that the server names a new time of change. */
export class ChannelSubscriber {
  private readonly session: Session;
  private readonly path: string;
  private readonly onChange: (state: ChannelState) => unknown;
  private reconnector: SocketReconnector | null = null;
  private change = new Latch();
  /** What the server has announced last, and what of it was handled. */
  private reported: Report | null = null;
  private handled: Report | null = null;
  /** The last read got no answer, so what was announced is still unknown. */
  private isBehind = false;
  private isFollowing = false;
  private readonly state: Loadable<ChannelState>;

  constructor({ session, name, onChange = () => {} }: ChannelSubscriberParts) {
    this.session = session;
    this.path = `/users/${session.uid}/channels/${name}`;
    this.onChange = onChange;
    const options = { request: { isAwaited: false }, config: { transformer: transformFromSirenFields } };
    const request = () => session.requestHealthCenterApi<ChannelState>(this.path, options);
    this.state = new Loadable(async () => expected(await request(), 'channel'), session);
  }

  start() {
    if (this.reconnector) return;
    this.reconnector = followChannel(this.session, this.path, (time) => this.onReport(time));
    void this.followChanges();
  }

  stop() {
    this.reconnector?.shutdown();
    this.reconnector = null;
  }

  /** Reads the channel at once. A failure is logged, and changes nothing. */
  async query() {
    try {
      const state = await this.state.loadOrFail();
      if (state) await this.onChange(state);
      this.isBehind = false;
    } catch (error) {
      this.isBehind = !isRefusal(error);
      console.error(`Failed to read channel ${this.path}`, error);
    }
  }

  private onReport(time: unknown) {
    this.reported = { time };
    this.change.free();
    this.change = new Latch();
  }

  private async followChanges() {
    // After a stop and a start the old loop may still be waiting, and then goes on.
    if (this.isFollowing) return;
    this.isFollowing = true;
    while (this.reconnector) {
      const { change, reported, handled } = this;
      if (reported !== handled && (reported?.time !== handled?.time || this.isBehind)) await this.query();
      this.handled = reported;
      await Promise.race([sleep(WAKE_MS), change.waitForFree()]);
    }
    this.isFollowing = false;
  }
}
