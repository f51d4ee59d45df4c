import type { AppSpace } from '../app/AppSpace';
import { Dialog } from '../common/components/dialogs/Dialog';
import type { UserProfileModel } from '../features/mine/UserProfileModel';

/** Shows another account that is signed in on this phone, if the person agrees. */
export async function swithAccount(appSpace: AppSpace, { uid, nameOrMobile }: UserProfileModel) {
  const answer = await Dialog.confirm({ title: `确认切换当前账号至“${nameOrMobile}”？`, outlives: 'screen' });
  if (answer === 'confirm') appSpace.switchUserSpace(uid);
}
