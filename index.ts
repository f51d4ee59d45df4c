import './src/platform/install';

import { appInfo } from './src/ground/appInfo';
import { createAppRoot } from './src/app/createAppRoot';
import { createDeviceToolRoot } from './src/device_tool/createDeviceToolRoot';
import { phone } from './src/platform/phone';
import { registerRoot } from './src/platform/registerRoot';

const isDeviceTool = phone.nativeValues.app === 'kyv_device_tool';

registerRoot(appInfo.name, isDeviceTool ? createDeviceToolRoot() : createAppRoot());
