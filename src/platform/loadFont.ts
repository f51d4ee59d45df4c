import { loadAsync } from 'expo-font';

/** Nothing waits for it: until it is there, texts of the family show in the system's font. */
export function loadFont(family: string, file: string | number) {
  loadAsync(family, file).catch((error: unknown) => console.warn(`Cannot load the font ${family}`, error));
}
