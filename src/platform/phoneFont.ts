import type { StyleProp, TextStyle } from 'react-native';

/** The style with a font that the system can show; a phone needs no help. */
export const phoneFont = (style: StyleProp<TextStyle>) => style;
