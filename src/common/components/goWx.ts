import { phone } from '../../platform/phone';
import { Dialog } from './Dialog';
import { hasWeChat } from './sharing/hasWeChat';

/** Asks, then opens a mini program in WeChat. `userName` is its account there. */
export async function goWx(userName: string, path = '', target = 'TALVEN澜栖微信') {
  const answer = await Dialog.confirm({ title: `即将前往${target}小程序`, message: '是否继续？' });
  if (answer !== 'confirm') return;
  if (await hasWeChat()) await phone.weChat.launchMiniProgram({ userName, path }).catch(() => phone.toast.show('无法打开微信'));
}
