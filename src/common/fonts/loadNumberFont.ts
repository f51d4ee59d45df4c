import { FontDisplay, loadAsync } from 'expo-font';

import barlow from './Barlow-Medium.ttf';

/**
 * Gives the family "DIN Pro" a free typeface of the same kind, cut down to Latin letters, digits and units. Nothing
 * waits for it: until it is there, numbers show in the system's font.
 */
export function loadNumberFont() {
  loadAsync('DIN Pro', { uri: barlow, display: FontDisplay.SWAP }).catch((error: unknown) =>
    console.warn('Cannot load the font of the numbers', error),
  );
}
