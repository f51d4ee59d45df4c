import { phone } from '../../../platform/phone';
import { DeviceHeight, DeviceWidth } from './deviceSize';
import { isNotched } from './notch';

export { BOTTOM_DANGER_HEIGHT, TOP_DANGER_HEIGHT } from './notch';

export const isiPhoneX = isNotched(phone.platformName, { width: DeviceWidth, height: DeviceHeight });

/** The first value on a notched screen, the second one elsewhere. */
export const ifiPhoneX = <Notched, Plain = object>(notched: Notched, plain: Plain = {} as Plain) => (isiPhoneX ? notched : plain);
