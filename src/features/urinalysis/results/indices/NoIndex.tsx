import { EmptyScreen } from '../../../../common/components/EmptyScreen';
import { EmptyPicture } from '../../../../common/img/scenes/EmptyPicture';

/** For a page of an index that was opened without one. */
export const NoIndex = () => <EmptyScreen picture={<EmptyPicture />} text="暂无数据" />;
