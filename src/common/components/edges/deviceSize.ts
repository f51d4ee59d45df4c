import { Dimensions } from 'react-native';

/** The window at start-up; both keep their values when it changes. */
export const { width: DeviceWidth, height: DeviceHeight } = Dimensions.get('window');
