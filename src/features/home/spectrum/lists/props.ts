import type { Motion } from '../../../../platform/views/Motion';
import type { ShownType } from '../showTypes';
import type { SpectrumData, SpectrumItem, SpectrumStatistic } from '../spectrumData';

export interface SpectrumTypeBarProps {
  bigText: boolean;
  showTypeList: readonly ShownType[];
  /** The chosen show type. When it changes, the bar moves its own parts in 300 ms, with `Motion`s: no frame in the script. */
  typeIndex: number;
  /** Is given the show type that was tapped. */
  selectTypeCallBack: (typeIndex: number) => void;
}

export interface SpectrumEmptyTipsProps {
  data: SpectrumData;
  channel: 'all' | 'focus';
  layoutStep: number;
  /** The rings fade the tips by it: `<MovingView motion={anims.animTipOpa}>` around both lines. */
  anims: { animTipOpa: Motion };
}

export interface SpectrumDataListProps {
  data: SpectrumData;
  statisticData: SpectrumStatistic;
  /** The page to show, 0 to 3. */
  index: number;
  onSnapToItem: (page: number) => void;
  goDetail: (item: SpectrumItem, category: string) => void;
  selectType: (category: string) => void;
}
