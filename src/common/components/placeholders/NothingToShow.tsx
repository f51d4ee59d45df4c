import { EmptyPicture } from '../../img/scenes/EmptyPicture';
import { EmptyScreen } from './EmptyScreen';

/** For a screen that was opened without what it shows, as a link can open it. */
export const NothingToShow = ({ text = '暂无数据', dark }: { text?: string; dark?: boolean }) => (
  <EmptyScreen dark={dark} picture={<EmptyPicture />} text={text} />
);
