import { isiPhoneX } from '../../common/components/safeArea';
import { phone } from '../../platform/phone';

/** How far the header reaches down, and so how far a screen scrolls until its header has faded in. */
export const NAVIGATION_TOP_AREA_HEIGHT = phone.platformName === 'android' ? 56 : isiPhoneX ? 88 : 64;
