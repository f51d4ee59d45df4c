import { StyleSheet } from 'react-native';

import { colorsDefault, levelColors } from './colors';
import { fontsBig, fontsNormal, type Fonts } from './fonts';

export const spacingsDefault = {
  screenWhiteSize: 16,
  screenWhiteSpace: '0 16px',
  thinLineWidth: StyleSheet.hairlineWidth,
};

export const defaultTheme = {
  title: '默认主题',
  fonts: fontsNormal as Fonts,
  colors: colorsDefault,
  levelColors,
  spacings: spacingsDefault,
};

export const providedThemes = { default: defaultTheme };

export interface AppTheme extends Readonly<typeof defaultTheme> {
  readonly name: keyof typeof providedThemes;
  readonly bigText: boolean;
  /** For texts that must keep their size when the person has asked for big ones. */
  readonly fontsNormal: Fonts;
}

export function buildTheme({ bigText }: { bigText: boolean }): AppTheme {
  const theme = providedThemes.default;
  return { ...theme, name: 'default', bigText, fonts: bigText ? fontsBig : theme.fonts, fontsNormal };
}
