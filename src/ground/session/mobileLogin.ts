import { anyId, expected, recordOf, text } from '../readers';
import { CONFIG, requestAsync, transformFromSirenObj } from '../requests';

const readAccount = recordOf({ uid: anyId, token: text }, {});

/** Turns a mobile number and the code from the SMS into an account and its bearer token. */
export async function mobileLogin(mobile: string, code: string, timeoutMillis = 15000) {
  const url = `${CONFIG.api_endpoint}${CONFIG.api_root}/auth/login`;
  const response = await requestAsync(url, { method: 'POST', body: { mobile, code } }, timeoutMillis);
  const account = readAccount(transformFromSirenObj((await response.json()) as object));
  const { uid, token } = expected(account, 'account');
  return { uid, mobile, token };
}
