import type { FeatureBundle } from '../../navigation/Hooks';

/** Will start and stop the measuring devices with the account that shows. It has no screens of its own. */
export const MeasuringDevicesBundle: FeatureBundle = {};
