/*
 * Lists the places a person can share to and, for each, the operation that handles each form it
 * can take. A form missing from `operations` is one the target cannot take: the timeline, for
 * instance, has no `miniProgram`.
 */
import type { WeChatScene } from '../../../platform/weChat';
import type { TargetId } from '../../img/targetDrawings';
import {
  toCopyUrl,
  toSaveImage,
  toShareLocalImage,
  toShareMiniProgram,
  toShareWebpage,
  type ShareOperation,
} from './shareOperations';

export type ShareForm = 'image' | 'webpageUrl' | 'miniProgram';

interface ShareTarget {
  id: TargetId;
  name: string;
  /**
   * Passed on as an operation's second argument. Saving and copying have none, since their
   * operations take only the message.
   */
  wxScene?: WeChatScene;
  /** How it shares each form that it can take. */
  operations: Partial<Record<ShareForm, ShareOperation>>;
}

/** Screens choose among them by their places. */
export const shareTargets: readonly ShareTarget[] = [
  {
    id: 'wxSession',
    name: '微信好友',
    wxScene: 0,
    operations: { image: toShareLocalImage, webpageUrl: toShareWebpage, miniProgram: toShareMiniProgram },
  },
  { id: 'wxTimeline', name: '朋友圈', wxScene: 1, operations: { image: toShareLocalImage, webpageUrl: toShareWebpage } },
  { id: 'saveImage', name: '保存', operations: { image: toSaveImage } },
  { id: 'copyUrl', name: '复制链接', operations: { webpageUrl: toCopyUrl } },
];
