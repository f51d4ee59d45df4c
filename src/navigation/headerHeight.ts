import { initialWindowMetrics } from 'react-native-safe-area-context';

import { isiPhoneX } from '../common/components/edges/safeArea';
import { phone } from '../platform/phone';

const isAndroid = phone.platformName === 'android';

/** How far the header reaches down, and so how far a screen scrolls until its header has faded in. */
export const NAVIGATION_TOP_AREA_HEIGHT = isAndroid ? 56 : isiPhoneX ? 88 : 64;

/** The header as the framework counts it: on Android, the status bar comes on top. */
export const HEADER_HEIGHT = NAVIGATION_TOP_AREA_HEIGHT + (isAndroid ? (initialWindowMetrics?.insets.top ?? 0) : 0);
