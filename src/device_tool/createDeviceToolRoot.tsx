import { useEffect } from 'react';

import { EmptyScreen } from '../common/components/EmptyScreen';
import { EmptyPicture } from '../common/img/scenes/EmptyPicture';
import { phone } from '../platform/phone';

/** The root of the device test tool, which has no tasks yet. */
export const createDeviceToolRoot = () => () =>
  function DeviceToolRoot() {
    useEffect(() => phone.splashScreen.hide(), []);
    return <EmptyScreen picture={<EmptyPicture />} text="设备测试工具" />;
  };
