import { makeAutoObservable } from 'mobx';

import { TimeoutError } from '../../../ground/async';
import { clock, CLOCK_DOUBT } from '../../../ground/clock';
import { anyId, expected, flag, number, recordOf, unixTime, type Read } from '../../../ground/readers';
import { isRefusal, unlessRefused } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { answerTo, signOfStart, TIME_TO_BEGIN_MS } from '../../toilets/signOfStart';
import { recall, remember } from '../remembered';
import type { ToiletCode } from './toiletCode';

const ASK_EVERY_MS = 3000;

const readMessage = recordOf({ message_id: anyId }, {});
/** Of a start, and of the toilet. */
const readState = recordOf({}, { has_received: flag, is_working: flag, start_time: unixTime });
/** A start that may have reached the toilet, and when it was sent. Without an id, its answer got lost. */
const readSent = recordOf({ at: number }, { messageId: anyId });
type Sent = Read<typeof readSent>;

/** Starts a test on a public toilet, and waits until the toilet has heard of it. */
export class ToiletStart {
  status: 'starting' | 'started' | 'failed' = 'starting';

  constructor(
    private readonly session: Session,
    private readonly code: ToiletCode,
    private readonly stickType: string,
  ) {
    makeAutoObservable<this, 'session' | 'code' | 'stickType'>(
      this,
      { session: false, code: false, stickType: false },
      { autoBind: true },
    );
  }

  /** Also what people try again with. */
  async start() {
    this.setStatus('starting');
    try {
      if (!(await this.isUnderWay())) await this.startAnew();
      this.setStatus('started');
    } catch (error) {
      console.error('The toilet did not start', error);
      this.setStatus('failed');
    }
  }

  /**
   * What was sent before can have arrived by now, and another test would cost people, too. The account remembers it, whichever
   * way they come back.
   */
  private async isUnderWay() {
    const { is_working: isWorking, start_time = 0 } = await answerTo(() => this.ask(''));
    const sent = readSent(await recall(this.session.kvStore, this.key)) ?? { at: -Infinity };
    const isSoonAfter = (time: number) => time > sent.at - CLOCK_DOUBT * 1000 && time < sent.at + 2 * TIME_TO_BEGIN_MS;
    // The toilet was free when the start was sent, so what began then is this very test.
    const hasBegun = isSoonAfter(start_time * 1000);
    if (isWorking && !hasBegun) throw new Error('Somebody else tests on the toilet');
    return hasBegun ? isWorking : isSoonAfter(clock.now()) && this.hasArrived(sent);
  }

  private async startAnew() {
    const sent: Sent = { at: clock.now() };
    await this.keep(sent);
    sent.messageId = await this.send().catch(async (error: unknown) => {
      if (isRefusal(error)) await this.keep(null);
      return unlessRefused(error);
    });
    await this.keep(sent);
    if (!(await this.hasArrived(sent))) throw new TimeoutError('The toilet has not confirmed the start');
  }

  /** Returns the id under which the server passes the start on. */
  private async send() {
    const answer = await this.session.requestHealthCenterApi(`${this.code.path}/start_urinalysis`, {
      request: {
        method: 'POST',
        params: this.params,
        body: { user_token: this.session.token, stick_type: this.stickType },
        redirect: 'error',
      },
      // A start that is sent again could be a second test, which has to be paid, too.
      config: { retries: 0 },
    });
    return expected(readMessage(answer), 'message about the start').message_id;
  }

  /** Waits for it as long as it can take. Without an answer to the start, a toilet that works has received it. */
  private hasArrived({ at, messageId }: Sent) {
    const path = messageId ? `/start_urinalysis/${encodeURIComponent(messageId)}` : '';
    const look = () => this.ask(path).then(({ has_received, is_working }) => has_received || is_working);
    return signOfStart(this.session, look, {
      timeoutMillis: at + TIME_TO_BEGIN_MS - clock.now(),
      everyMillis: ASK_EVERY_MS,
    });
  }

  private async ask(path: string) {
    const answer = await this.session.requestHealthCenterApi(this.code.path + path, {
      request: { params: this.params, isAwaited: true },
      // The next question is the next try.
      config: { retries: 0 },
    });
    return expected(readState(answer), 'state');
  }

  private keep(sent: Sent | null) {
    return remember(this.session.kvStore, this.key, sent);
  }

  private get key() {
    return `last_start${this.code.path}`;
  }

  private get params() {
    return { device_token: this.code.deviceToken };
  }

  private setStatus(status: this['status']) {
    this.status = status;
  }
}
