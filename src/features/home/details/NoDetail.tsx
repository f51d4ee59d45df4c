import { EmptyScreen } from '../../../common/components/EmptyScreen';
import { EmptyPicture } from '../../../common/img/scenes/EmptyPicture';

/** For a page that a link opened without an item. */
export const NoDetail = () => <EmptyScreen picture={<EmptyPicture />} text="暂无数据" />;
