/*
 * Asks for full use of the photos; a failure completes with false, as does a refusal.
 */
import { ensurePermission } from './ensurePermission';

export const checkPhotoLibraryPermission = () =>
  ensurePermission('photos', {
    unavailable: '无法读写手机照片',
    blocked: {
      ios: '请在iPhone的“设置-隐私-照片”选项中，允许澜栖读取和写入',
      android: '在设置-应用-澜栖-权限中开启读写手机存储，以正常使用保存、读取图片等功能',
    },
  });
