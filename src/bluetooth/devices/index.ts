/** The kinds of devices that the app drives over Bluetooth. */
export { DiscoveredSphygmomanometer } from './DiscoveredSphygmomanometer';
export { DiscoveredToiletDevice } from './DiscoveredToiletDevice';
export { DiscoveredToiletRemoteControllerDevice } from './DiscoveredToiletRemoteControllerDevice';
