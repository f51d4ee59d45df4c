import { CONFIG, requestAsync, transformFromSirenObj } from '../requests';

/** Turns a mobile number and the code from the SMS into an account and its bearer token. */
export async function mobileLogin(mobile: string, code: string, timeoutMillis = 15000) {
  const url = `${CONFIG.api_endpoint}${CONFIG.api_root}/auth/login`;
  const response = await requestAsync(url, { method: 'POST', body: { mobile, code } }, timeoutMillis);
  const { uid, token } = transformFromSirenObj((await response.json()) as object) as { uid: string; token: string };
  return { uid, mobile, token };
}
