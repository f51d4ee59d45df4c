/*
 * Offers camera or album in an action sheet and hands the chosen pictures to the caller. The index
 * of the tapped option selects the way to pick; the result goes to onPictures, and the temporary
 * files are removed once that has ended. Failures end up in the HUD, except for a cancelled pick,
 * which stays silent.
 */
import type { RefObject } from 'react';

import { Hud } from '../../../common/components/dialogs/Hud';
import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import { phone } from '../../../platform/phone';
import { PickFailure, type PickedPicture, type PickOptions } from '../../../platform/picturePicker';

/**
 * The order counts: index 0 and 1 match `ways` below, and 2 is the cancelButtonIndex.
 */
const options = ['拍照', '从手机相册选择', '取消'];

const words: Record<string, string> = {
  NO_PERMISSION: '无访问权限',
  NO_CAMERA: '请使用真机测试相机功能',
};

interface Wishes extends Pick<PickOptions, 'size'> {
  title?: string;
  /** Of the person's own face. */
  front?: boolean;
  /** How many can be chosen at once. */
  limit?: number;
}

/** The person takes a picture or chooses some. Their files are there until `onPictures` has ended. */
export function askForPictures(
  hud: RefObject<Hud | null>,
  { title, front, limit = 1, size }: Wishes,
  onPictures: (pictures: PickedPicture[]) => Promise<unknown>,
) {
  const { picturePicker } = phone;
  const picking = { size, onProcessing: () => hud.current?.show({ loading: true, title: '正在处理图片...' }) };
  const ways = [() => picturePicker.takePhoto({ ...picking, front }), () => picturePicker.choosePhotos({ ...picking, limit })];

  async function pick(index: number) {
    try {
      // Cancel has index 2 and no entry in `ways`, so it gives an empty list and onPictures isn't
      // called.
      const pictures = (await ways[index]?.()) ?? [];
      // Awaited because the cleanup in `finally` would otherwise delete the files while they are
      // in use. The slice holds the limit even if the picker returns more.
      if (pictures.length) await onPictures(pictures.slice(0, limit));
    } catch (error) {
      // An error that onPictures throws lands here too, and asks the person to try again.
      const code = error instanceof PickFailure ? error.code : '请重试';
      if (code === 'CANCELLED') return;
      console.error('There are no pictures', error);
      hud.current?.show({ title: words[code] ?? `出现错误: ${code}`, duration: Hud.DURATION_SHORT });
    } finally {
      // Runs after success, failure and cancelling alike. Its own failure is only logged.
      await picturePicker.removeTemporaryFiles().catch((error: unknown) => console.warn(error));
    }
  }

  ActionSheet.showActionSheetWithOptions({ title, options, cancelButtonIndex: 2 }, (index) => void pick(index));
}
