import { EmptyScreen } from '../../common/components/EmptyScreen';
import { EmptyPicture } from '../../common/img/scenes/EmptyPicture';
import type { AGREEMENTS } from './agreements';

/** Names the agreement. Its page comes later. */
const AgreementScreen = ({ route }: { route: { params: (typeof AGREEMENTS)[number] } }) => (
  <EmptyScreen picture={<EmptyPicture />} title={route.params.title} text="协议内容即将提供" />
);

export default AgreementScreen;
