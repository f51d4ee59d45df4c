import { phone } from '../../../platform/phone';
import { Dialog } from '../dialogs/Dialog';
import { hasWeChat } from '../sharing/hasWeChat';

/** Asks, then opens a mini program in WeChat. `userName` is its account there. Completes with whether WeChat has opened. */
export async function goWx(userName: string, path = '', target = 'TALVEN澜栖微信') {
  const answer = await Dialog.confirm({ title: `即将前往${target}小程序`, message: '是否继续？' });
  if (answer !== 'confirm' || !(await hasWeChat())) return false;
  try {
    await phone.weChat.launchMiniProgram({ userName, path });
    return true;
  } catch {
    phone.toast.show('无法打开微信');
    return false;
  }
}
