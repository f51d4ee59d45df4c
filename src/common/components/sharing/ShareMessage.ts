import type { ImageSourcePropType } from 'react-native';

import type { Capturable } from '../../../platform/views/CapturableView';

/** What is shared. Each way of sharing reads its own part of it. */
export interface ShareMessage {
  title?: string;
  description?: string;
  /** The small picture beside the title: a web address or a file of the phone. */
  thumbImageUrl?: string;
  /** The same as a picture of the app. */
  thumbImage?: ImageSourcePropType;
  /** The page to share. Where WeChat knows no mini programs, it opens in place of one. */
  webpageUrl?: string;
  /** A mini program, by its name in `wx_mini_programs`. */
  userName?: string;
  /** The page of the mini program, with its query. */
  path?: string;
  /** 0: the released one, 2: the preview. */
  miniProgramType?: number;
  /** What a picture is made of. */
  viewRef?: Capturable;
  /** The questionnaire, and the mini program, that the code on a share card opens. */
  qnrId?: string;
  appName?: string;
}
