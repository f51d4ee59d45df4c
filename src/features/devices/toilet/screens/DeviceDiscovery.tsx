import { EmptyScreen } from '../../../../common/components/EmptyScreen';
import { SignInPicture } from '../../../../common/img/scenes/SignInPicture';

/** The search for toilets nearby comes later. */
const DeviceDiscovery = () => <EmptyScreen picture={<SignInPicture />} text="设备绑定即将开放" />;

export default DeviceDiscovery;
