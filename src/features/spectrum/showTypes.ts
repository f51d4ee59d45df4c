import type { IconName } from '../../common/img/iconNames';

/** A way to look at the spectrum: all of it, or one ring. */
export interface ShowType {
  /** The category of the spectrum's data. */
  id: string;
  name?: string;
  icon?: IconName;
  /** Whether people can choose it, unless it says no. */
  navigatorShow?: boolean;
}

/** Known by their places everywhere. */
export const TYPE_MAP: readonly ShowType[] = [
  { id: 'all', name: '全部', icon: 'Hp_Ic_All' },
  { id: 'dna', name: 'DNA', icon: 'Home_DNA', navigatorShow: false },
  { id: 'facts', name: '检测', icon: 'Home_Test' },
  { id: 'empty', navigatorShow: false },
  { id: 'env_data', name: '环境', icon: 'Home_Enviroment' },
  { id: 'risks', name: '状态', icon: 'Home_Risk' },
];

export type ShownType = ShowType & { index: number };

/** What stands in the bar and, in the same order, as pages of the lists. */
export const SHOWN_TYPES: readonly ShownType[] = TYPE_MAP.map((type, index) => ({ ...type, index })).filter(
  ({ navigatorShow = true }) => navigatorShow,
);

export const positionOfType = (typeIndex: number) => SHOWN_TYPES.findIndex(({ index }) => index === typeIndex);
