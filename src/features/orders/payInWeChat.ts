import { phone } from '../../platform/phone';

/** Fails, with a text for people, where nobody can pay in WeChat. */
export async function checkWeChat() {
  if (!(await phone.weChat.isInstalled())) throw new Error('未安装微信');
  if (!(await phone.weChat.isSupported())) throw new Error('无法打开微信');
}

/** Completes once the person has paid what the server prepared. */
export async function payInWeChat(payData: unknown) {
  const { errCode, errStr } = await phone.weChat.pay(payData);
  if (errCode !== 0) throw new Error(errStr);
}
