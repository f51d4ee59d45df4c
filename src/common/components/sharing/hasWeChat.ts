import { phone } from '../../../platform/phone';

/** Whether WeChat can take something from this app. If not, the person hears why. */
export async function hasWeChat() {
  const { weChat, toast } = phone;
  if (!(await weChat.isInstalled())) toast.show('未安装微信');
  else if (!(await weChat.isSupported())) toast.show('无法打开微信');
  else return true;
  return false;
}
