import { makeAutoObservable } from 'mobx';

import { TimeoutError } from '../../../ground/async';
import { stopwatch } from '../../../ground/clock';
import { anyId, expected, flag, recordOf } from '../../../ground/readers';
import { unlessRefused } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { signOfStart, TIME_TO_BEGIN_MS } from '../../toilets/signOfStart';
import type { ToiletCode } from './toiletCode';

const ASK_EVERY_MS = 3000;

const readMessage = recordOf({ message_id: anyId }, {});
/** Of a start, and of the toilet. */
const readState = recordOf({}, { has_received: flag, is_working: flag });

interface Sent {
  /** Unless the answer got lost. */
  messageId?: string;
}

/** Starts a test on a public toilet, and waits until the toilet has heard of it. */
export class ToiletStart {
  status: 'starting' | 'started' | 'failed' = 'starting';
  /** The last start that may have reached the toilet. */
  private sent?: Sent;
  private sinceFailure = () => Infinity;

  constructor(
    private readonly session: Session,
    private readonly code: ToiletCode,
    private readonly stickType: string,
  ) {
    makeAutoObservable<this, 'session' | 'code' | 'stickType' | 'sent' | 'sinceFailure'>(
      this,
      { session: false, code: false, stickType: false, sent: false, sinceFailure: false },
      { autoBind: true },
    );
  }

  /** Also what people try again with. What was sent before can have arrived by now, and another test would cost them, too. */
  async start() {
    this.setStatus('starting');
    try {
      if (!(await this.isUnderWay())) await this.startAnew();
      this.setStatus('started');
    } catch (error) {
      console.error('The toilet did not start', error);
      this.sinceFailure = stopwatch();
      this.setStatus('failed');
    }
  }

  private async isUnderWay() {
    if (!this.sent || !(await this.hasArrived(this.sent))) return false;
    // What has just arrived can still have to begin, and what came long ago can be over.
    return this.sinceFailure() < TIME_TO_BEGIN_MS || this.isWorking();
  }

  private async startAnew() {
    const sent = { messageId: await this.send().catch(unlessRefused) };
    this.sent = sent;
    const hasArrived = await signOfStart(this.session, () => this.hasArrived(sent), { everyMillis: ASK_EVERY_MS });
    if (!hasArrived) throw new TimeoutError('The toilet has not confirmed the start');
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

  /** Without an answer to the start, a toilet that works has received it. */
  private async hasArrived({ messageId }: Sent) {
    if (!messageId) return this.isWorking();
    return (await this.ask(`/start_urinalysis/${encodeURIComponent(messageId)}`)).has_received;
  }

  private async isWorking() {
    return (await this.ask('')).is_working;
  }

  private async ask(path: string) {
    const answer = await this.session.requestHealthCenterApi(this.code.path + path, {
      request: { params: this.params },
      // The next question is the next try.
      config: { retries: 0 },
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
