import { phone } from '../../platform/phone';
import { Dialog } from './Dialog';

/** Asks, then opens a mini program in WeChat. `userName` is its account there. */
export async function goWx(userName: string, path = '', target = 'TALVEN澜栖微信') {
  const answer = await Dialog.confirm({ title: `即将前往${target}小程序`, message: '是否继续？' });
  if (answer !== 'confirm') return;
  const { weChat, toast } = phone;
  if (!(await weChat.isInstalled())) return toast.show('未安装微信');
  if (!(await weChat.isSupported())) return toast.show('无法打开微信');
  await weChat.launchMiniProgram({ userName, path }).catch(() => toast.show('无法打开微信'));
}
