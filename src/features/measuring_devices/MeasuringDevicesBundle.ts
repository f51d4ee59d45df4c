import type { FeatureBundle } from '../../navigation/Hooks';

/**
 * Starts and stops the measuring devices with the account that shows: in this order, however late their list comes. Their
 * screens stand beside those of the toilets.
 */
export const MeasuringDevicesBundle: FeatureBundle = {
  onUserSpaceDidForeground: ({ tpDeviceManager }) => void tpDeviceManager.waitForInit().then(() => tpDeviceManager.foreground()),
  onUserSpaceWillBackground: ({ tpDeviceManager }) => void tpDeviceManager.waitForInit().then(() => tpDeviceManager.background()),
};
