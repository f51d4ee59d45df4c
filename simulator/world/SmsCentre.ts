import { randomInt } from 'node:crypto';

import { clock } from '../clock';
import { done, Refusal, resource } from '../server/answers';
import { anyone, signedIn } from '../server/routes';
import type { Simulator } from '../Simulator';
import type { World } from './World';

export interface Sms {
  mobile: string;
  text: string;
  code: string;
  /** Unix milliseconds. */
  time: number;
}

const CODE_LIFETIME_MS = 10 * 60 * 1000;
const SHOWN = 20;

/** Sends codes to phones, and signs in who brings one that is still good. */
export class SmsCentre implements World {
  /** Newest first. */
  private readonly sent: Sms[] = [];
  private readonly open = new Map<string, Sms>();

  readonly routes = [
    anyone('POST /api/auth/vericode', ({ body }) => {
      const { mobile, usage, product } = body;
      if (!isMobile(mobile) || !usage || !product) {
        throw new Refusal(400, 'InvalidParameter', 'A code needs a mobile number, a usage and a product');
      }
      this.sendCode(mobile, String(product));
      return done;
    }),

    anyone('POST /api/auth/login', ({ body }) => {
      const { mobile, code } = body;
      if (!isMobile(mobile) || !this.redeem(mobile, code)) {
        throw new Refusal(400, 'AuthenticationFailed', 'The code is wrong or too old');
      }
      const { accounts } = this.simulator;
      const account = accounts.ofMobile(mobile) ?? accounts.add({ mobile });
      return resource({ uid: account.uid, token: account.signIn() });
    }),

    signedIn('DELETE /api/users/:uid', ({ account, body }) => {
      // Not a 401, which would sign the person out.
      if (!this.redeem(account.profile.mobile, body.code)) throw new Refusal(400, 'InvalidCode', 'The code is wrong or too old');
      this.simulator.accounts.remove(account);
      this.simulator.families.removePerson(account.uid);
      return done;
    }),

    signedIn('GET /api/users/:uid/validity', ({ account }) => resource({ valid: account.valid })),
  ];

  constructor(private readonly simulator: Simulator) {
    this.show();
  }

  /** The code in the newest SMS to this number. */
  codeSentTo(mobile: string) {
    const sms = this.sent.find((candidate) => candidate.mobile === mobile);
    if (!sms) throw new Error(`No SMS has been sent to ${mobile}`);
    return sms.code;
  }

  private sendCode(mobile: string, product: string) {
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    const sms = { mobile, code, text: `【${product}】验证码 ${code}，10 分钟内有效，请勿告诉他人。`, time: clock.now() };
    this.sent.unshift(sms);
    this.open.set(mobile, sms);
    this.show();
  }

  /** A code is good once. */
  private redeem(mobile: string, code: unknown) {
    const sms = this.open.get(mobile);
    if (!sms || sms.code !== code || clock.now() - sms.time > CODE_LIFETIME_MS) return false;
    return this.open.delete(mobile);
  }

  private show() {
    this.simulator.events.show('sms', this.sent.slice(0, SHOWN));
  }
}

const isMobile = (value: unknown): value is string => typeof value === 'string' && /^1\d{10}$/.test(value);
