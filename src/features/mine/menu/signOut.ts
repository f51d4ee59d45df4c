import type { UserSpace } from '../../../app/UserSpace';
import { Dialog } from '../../../common/components/Dialog';

export async function signOut(userSpace: UserSpace) {
  const answer = await Dialog.confirm({ title: '退出登录', message: '此账号在手机上的数据将被清除' });
  if (answer === 'confirm') await userSpace.exit();
}
