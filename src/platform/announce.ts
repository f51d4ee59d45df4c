import { AccessibilityInfo } from 'react-native';

/** Lets a screen reader say something that is news, wherever the person is reading. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
