import { makeAutoObservable } from 'mobx';

import { TimeoutError } from '../../../ground/async';
import { clock, CLOCK_DOUBT, stopwatch } from '../../../ground/clock';
import { anyId, expected, flag, recordOf, unixTime } from '../../../ground/readers';
import { isRefusal, unlessMissing, unlessRefused, USUAL_RETRIES } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { answerBeforeStart, answerTo, signOfStart, TIME_TO_BEGIN_MS } from '../../toilets/signOfStart';
import { hasReport, lastStartOn, type SentStart } from '../lastStart';
import { TEST_SECS } from './PublicToilet';
import type { ToiletCode } from './toiletCode';

const ASK_EVERY_MS = 3000;
/** Nobody stays longer at a toilet that has not been told to start. */
const STAY_MS = 2 * TIME_TO_BEGIN_MS;

const readMessage = recordOf({ message_id: anyId }, {});
/** Of a start, and of the toilet. */
const readState = recordOf({}, { has_received: flag, is_working: flag, start_time: unixTime });

/** Starts a test on a public toilet, and waits until the toilet has heard of it. */
export class ToiletStart {
  /** It is over when the phone has slept, or had no line, until the test had ended. */
  status: 'starting' | 'started' | 'over' | 'failed' = 'starting';
  private readonly last: ReturnType<typeof lastStartOn>;

  constructor(
    private readonly session: Session,
    private readonly code: ToiletCode,
    private readonly stickType: string,
  ) {
    this.last = lastStartOn(code.path, session);
    makeAutoObservable<this, 'session' | 'code' | 'stickType' | 'last'>(
      this,
      { session: false, code: false, stickType: false, last: false },
      { autoBind: true },
    );
  }

  /** Also what people try again with. */
  async start() {
    this.setStatus('starting');
    try {
      this.setStatus((await this.findUnderWay()) ?? (await this.startAnew()));
    } catch (error) {
      console.error('The toilet did not start', error);
      this.setStatus('failed');
    }
  }

  /** Completes with what became of the last start, unless people have heard of that and want another test. */
  private async findUnderWay() {
    const waited = stopwatch();
    const { is_working: isWorking, start_time } = await answerBeforeStart(() => this.ask('', USUAL_RETRIES));
    const last = await this.last.recall();
    const hasBegun = last && isSoonAfter(last, start_time);
    const isWanted = isWorking ? hasBegun : !last?.isTold || (!hasBegun && isSoonAfter(last, clock.now() / 1000));
    const outcome = last && isWanted && (await this.follow(last));
    if (outcome && isWorking) return 'started';
    if (outcome) return hasBegun ? 'over' : outcome;
    if (isWorking) throw new Error('Somebody else tests on the toilet');
    if (waited() > STAY_MS) throw new TimeoutError('Nobody waits for the start any more');
    return undefined;
  }

  private async startAnew() {
    const start: SentStart = { at: clock.now() };
    await this.last.keep(start);
    start.id = await this.send().catch(async (error: unknown) => {
      if (isRefusal(error)) await this.last.keep(null);
      return unlessRefused(error);
    });
    return expected(await this.follow(start), 'confirmation of the start');
  }

  /** Completes with nothing when the toilet has not taken it. A phone that was put away can have slept through the whole test. */
  private async follow(start: SentStart) {
    const hasArrived = await this.hasArrived(start);
    const isOver = hasArrived ? clock.now() > start.at + TEST_SECS * 1000 : await answerTo(() => hasReport(start, this.session));
    if (!hasArrived && !isOver) return undefined;
    await this.last.keep({ ...start, isTold: true });
    return isOver ? 'over' : 'started';
  }

  /** Returns the id under which the server passes the start on. */
  private async send() {
    const answer = await this.session.requestHealthCenterApi(`${this.code.path}/start_urinalysis`, {
      request: {
        method: 'POST',
        params: this.params,
        body: { user_token: this.session.token, stick_type: this.stickType },
        redirect: 'error',
        ownLine: true,
      },
      // A start that is sent again could be a second test, which has to be paid, too.
      config: { retries: 0 },
    });
    return expected(readMessage(answer), 'message about the start').message_id;
  }

  /** Waits for it as long as it can take. When the server knows no such start, the test that began after it is this one. */
  private async hasArrived(start: SentStart) {
    const { at, id } = start;
    const look = async () => {
      const message = id && (await this.ask(`/start_urinalysis/${encodeURIComponent(id)}`).catch(unlessMissing));
      return message ? message.has_received : isSoonAfter(start, (await this.ask('')).start_time);
    };
    await this.last.keep(start);
    try {
      return await signOfStart(this.session, look, {
        timeoutMillis: at + TIME_TO_BEGIN_MS - clock.now(),
        everyMillis: ASK_EVERY_MS,
      });
    } finally {
      // The phone can have slept for hours before people read how it went.
      await this.last.keep(start);
    }
  }

  private async ask(path: string, retries = 0) {
    const answer = await this.session.requestHealthCenterApi(this.code.path + path, {
      request: { params: this.params, isAwaited: true },
      config: { retries },
    });
    return expected(readState(answer), 'state');
  }

  private get params() {
    return { device_token: this.code.deviceToken };
  }

  private setStatus(status: this['status']) {
    this.status = status;
  }
}

/** The toilet was free when the start was sent, so a test that began then goes back to it. */
const isSoonAfter = ({ at }: SentStart, unixSecs = 0) =>
  unixSecs > at / 1000 - CLOCK_DOUBT && unixSecs < (at + 2 * TIME_TO_BEGIN_MS) / 1000;
