import { makeAutoObservable } from 'mobx';

import { sleep, TimeoutError } from '../../../ground/async';
import { stopwatch } from '../../../ground/clock';
import { anyId, expected, flag, recordOf } from '../../../ground/readers';
import { unlessRefused } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import type { ToiletCode } from './toiletCode';

const ASK_EVERY_MS = 3000;
const PATIENCE_MS = 70_000;

const readMessage = recordOf({ message_id: anyId }, {});
/** Of a start, and of the toilet. */
const readState = recordOf({}, { has_received: flag, is_working: flag });

/** Starts a test on a public toilet, and waits until the toilet has heard of it. */
export class ToiletStart {
  status: 'starting' | 'started' | 'failed' = 'starting';
  private isLeft = false;

  constructor(
    private readonly session: Session,
    private readonly code: ToiletCode,
    private readonly stickType: string,
  ) {
    makeAutoObservable<this, 'session' | 'code' | 'stickType' | 'isLeft'>(
      this,
      { session: false, code: false, stickType: false, isLeft: false },
      { autoBind: true },
    );
  }

  async start() {
    this.setStatus('starting');
    try {
      await this.waitUntilReceived(await this.send().catch(unlessRefused));
      this.setStatus('started');
    } catch (error) {
      console.error('The toilet did not start', error);
      this.setStatus('failed');
    }
  }

  /** Nobody looks any more, so the questions end. */
  leave() {
    this.isLeft = true;
  }

  /** Returns the id under which the server passes the start on. */
  private async send() {
    const answer = await this.session.requestHealthCenterApi(`${this.code.path}/start_urinalysis`, {
      request: {
        method: 'POST',
        params: this.params,
        body: { user_token: this.session.token, stick_type: this.stickType },
      },
      // A start that is sent again could be a second test, which has to be paid, too.
      config: { retries: 0 },
    });
    return expected(readMessage(answer), 'message about the start').message_id;
  }

  /** Without an answer to the start, a toilet that works has received it. */
  private async waitUntilReceived(messageId?: string) {
    const waited = stopwatch();
    for (;;) {
      await sleep(ASK_EVERY_MS);
      if (this.isLeft) return;
      // A phone that was put away wakes up late, when the toilet may have begun long ago: so one more question decides.
      const isLate = waited() > PATIENCE_MS;
      if (await (messageId ? this.hasReceived(messageId) : this.isWorking()).catch(notKnown)) return;
      if (isLate) throw new TimeoutError('The toilet has not confirmed the start');
    }
  }

  private async hasReceived(messageId: string) {
    return readState(await this.ask(`/start_urinalysis/${encodeURIComponent(messageId)}`))?.has_received;
  }

  private async isWorking() {
    return readState(await this.ask(''))?.is_working;
  }

  private ask(path: string) {
    // The next question is the next try.
    return this.session.requestHealthCenterApi(this.code.path + path, {
      request: { params: this.params },
      config: { retries: 0 },
    });
  }

  private get params() {
    return { device_token: this.code.deviceToken };
  }

  private setStatus(status: this['status']) {
    this.status = status;
  }
}

function notKnown(error: unknown) {
  console.warn('Cannot ask whether the toilet has received the start', error);
  return false;
}
