import { randomInt } from 'node:crypto';

import type { LiveEvents } from '../server/LiveEvents';

export interface Sms {
  mobile: string;
  text: string;
  code: string;
  /** Unix milliseconds. */
  time: number;
}

const CODE_LIFETIME_MS = 10 * 60 * 1000;
const SHOWN = 20;

/** Sends codes to phones, and knows which ones are still good. */
export class SmsCentre {
  /** Newest first. */
  private readonly sent: Sms[] = [];
  private readonly open = new Map<string, Sms>();

  constructor(private readonly events: LiveEvents) {
    this.show();
  }

  sendCode(mobile: string, product: string) {
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    const sms = { mobile, code, text: `【${product}】验证码 ${code}，10 分钟内有效，请勿告诉他人。`, time: Date.now() };
    this.sent.unshift(sms);
    this.open.set(mobile, sms);
    this.show();
  }

  /** A code is good once. */
  redeem(mobile: string, code: unknown) {
    const sms = this.open.get(mobile);
    if (!sms || sms.code !== code || Date.now() - sms.time > CODE_LIFETIME_MS) return false;
    return this.open.delete(mobile);
  }

  codeSentTo(mobile: string) {
    const sms = this.sent.find((candidate) => candidate.mobile === mobile);
    if (!sms) throw new Error(`No SMS has been sent to ${mobile}`);
    return sms.code;
  }

  private show() {
    this.events.show('sms', this.sent.slice(0, SHOWN));
  }
}
