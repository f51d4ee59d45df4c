import type { RefObject } from 'react';

import { Hud } from '../../../common/components/Hud';
import { runUnderHud } from '../../../common/components/runUnderHud';
import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import { phone } from '../../../platform/phone';
import { PickFailure } from '../../../platform/picturePicker';
import type { UserProfileModel } from '../UserProfileModel';

const AVATAR_SIZE = { width: 180, height: 180 };
const options = ['拍照', '从手机相册选择', '取消'];

const words: Record<string, string> = {
  NO_PERMISSION: '无访问权限',
  NO_CAMERA: '请使用真机测试相机功能',
};

/** Asks the person for a new picture, and makes it theirs. */
export function changeAvatar(userProfile: UserProfileModel, hud: RefObject<Hud | null>) {
  const picking = {
    size: AVATAR_SIZE,
    onProcessing: () => hud.current?.show({ loading: true, title: '正在处理图片...' }),
  };
  const ways = [
    () => phone.picturePicker.takePhoto({ ...picking, front: true }),
    () => phone.picturePicker.choosePhotos(picking),
  ];

  async function change(index: number) {
    try {
      const [picture] = (await ways[index]?.()) ?? [];
      if (picture) await runUnderHud(hud, () => userProfile.uploadAvatar(picture), '上传头像失败');
    } catch (error) {
      const code = error instanceof PickFailure ? error.code : String(error);
      if (code === 'CANCELLED') return;
      hud.current?.show({ title: words[code] ?? `出现错误: ${code}`, duration: Hud.DURATION_SHORT });
    } finally {
      await phone.picturePicker.removeTemporaryFiles().catch((error: unknown) => console.warn(error));
    }
  }

  ActionSheet.showActionSheetWithOptions(
    { title: '请选择头像上传方式', options, cancelButtonIndex: 2 },
    (index) => void change(index),
  );
}
