import type { ActionSheet } from '../../common/components/sheets/ActionSheet';
import type { Navigation } from '../../navigation/routeTypes';

/** What a list of advice has at hand. */
export interface AdviceFeed {
  navigation: Navigation;
  ActionSheet: typeof ActionSheet;
}

/** Names the drawing; whoever shows the card draws it. */
export type AdvicePicture =
  | 'toilet'
  | 'fingerprintReader'
  | 'article'
  | 'water'
  | 'vitamin'
  | 'sports'
  | 'risk'
  | 'riskGone'
  | 'doctor'
  | 'urinePlan'
  | 'questions'
  | 'journey';

/** Something to do right now, whoever advises it. */
export interface AdviceCard {
  id: string;
  title: string;
  message: string;
  img: AdvicePicture;
  buttonText: string;
  /** Absent when there is nowhere to go. */
  onPress?: (feed: AdviceFeed) => void;
  /** The higher, the further up; 0 unless given. */
  weight?: number;
  /** In milliseconds; now unless given. */
  time?: number;
  /** Somebody has followed it already. */
  closed?: boolean | null;
}
