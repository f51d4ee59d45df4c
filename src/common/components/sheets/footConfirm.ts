import type { IconName } from '../icons/Icon';
import { askChoice } from './askChoice';

interface FootConfirm {
  title: string;
  negativeText?: string;
  positiveText?: string;
  /** Shows a cross that closes it without an answer. */
  cancelable?: boolean;
  negativePic?: IconName;
  positivePic?: IconName;
}

/** Asks at the foot of the screen, with two pictures to answer. Completes with "negative", "positive" or nothing. */
export const footConfirm = ({
  title,
  negativeText = '没有',
  positiveText = '有的',
  cancelable = true,
  negativePic = 'UNLIKE',
  positivePic = 'LIKE',
}: FootConfirm) =>
  askChoice({
    title,
    cancelable,
    alertButtons: [
      { key: 'negative', text: negativeText, pic: negativePic },
      { key: 'positive', text: positiveText, pic: positivePic },
    ],
  });
