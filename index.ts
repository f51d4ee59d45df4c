import './src/platform/install';

import { createAppRoot } from './src/app/createAppRoot';
import { createDeviceToolRoot } from './src/device_tool/createDeviceToolRoot';
import { appInfo } from './src/ground/appInfo';
import { phone } from './src/platform/phone';
import { registerRoot } from './src/platform/registerRoot';

const isDeviceTool = phone.nativeValues.app === 'kyv_device_tool';

registerRoot(appInfo.name, isDeviceTool ? createDeviceToolRoot() : createAppRoot());
