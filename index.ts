import './src/platform/install';

import { createAppRoot } from './src/app/createAppRoot';
import { createDeviceToolRoot } from './src/device_tool/createDeviceToolRoot';
import { registerEventsAgentHeadlessTaskForAndroid } from './src/features/analytics/EventsAgent';
import { appInfo } from './src/ground/appInfo';
import { CONFIG } from './src/ground/requests/config';
import { phone } from './src/platform/phone';
import { registerRoot } from './src/platform/registerRoot';

if (CONFIG.wx_app_id) phone.weChat.registerApp(CONFIG.wx_app_id);

const isDeviceTool = phone.nativeValues.app === 'kyv_device_tool';
if (phone.platformName === 'android' && !isDeviceTool) registerEventsAgentHeadlessTaskForAndroid();

registerRoot(appInfo.name, isDeviceTool ? createDeviceToolRoot() : createAppRoot());
