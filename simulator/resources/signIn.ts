/*
 * Signs people in by mobile number: one route has a code sent, the next redeems it for a uid and a
 * bearer token, and the token then opens the validity route. The first login of a number creates
 * its account.
 */
import { done, Refusal, resource } from '../server/answers';
import { anyone, signedIn, type ResourceGroup } from '../server/routes';

export const signIn: ResourceGroup = ({ accounts, sms }) => [
  anyone('POST /api/auth/vericode', ({ body }) => {
    const { mobile, usage, product } = body;
    if (!isMobile(mobile) || !usage || !product) {
      throw new Refusal(400, 'InvalidParameter', 'A code needs a mobile number, a usage and a product');
    }
    sms.sendCode(mobile, String(product));
    return done;
  }),

  anyone('POST /api/auth/login', ({ body }) => {
    const { mobile, code } = body;
    // The number is tested first, so a malformed one does not use up a code.
    if (!isMobile(mobile) || !sms.redeem(mobile, code)) {
      throw new Refusal(400, 'AuthenticationFailed', 'The code is wrong or too old');
    }
    const account = accounts.ofMobile(mobile) ?? accounts.add({ mobile });
    return resource({ uid: account.uid, token: account.signIn() });
  }),

  signedIn('GET /api/users/:uid/validity', ({ account }) => resource({ valid: account.valid })),
];

/**
 * Takes texts only: the JSON number 13800000000 fails.
 */
const isMobile = (value: unknown): value is string => typeof value === 'string' && /^1\d{10}$/.test(value);
