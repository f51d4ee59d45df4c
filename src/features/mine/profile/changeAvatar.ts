import type { RefObject } from 'react';

import type { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { askForPictures } from '../components/askForPictures';
import type { UserProfileModel } from '../UserProfileModel';

const AVATAR_SIZE = { width: 180, height: 180 };

/** Asks the person for a new picture, and makes it theirs. */
export const changeAvatar = (userProfile: UserProfileModel, hud: RefObject<Hud | null>) =>
  askForPictures(hud, { title: '请选择头像上传方式', size: AVATAR_SIZE, front: true }, ([picture]) =>
    runUnderHud(hud, () => userProfile.uploadAvatar(picture!), '上传头像失败'),
  );
