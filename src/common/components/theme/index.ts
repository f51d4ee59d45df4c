export { anyColor } from './anyColor';
export { colorsDefault, levelColors, type ColorName } from './colors';
export { fontsBig, fontsHuge, fontsNormal, type FontStyleName } from './fonts';
export { resolveColor } from './resolveColor';
export { ThemeProvider, useTheme } from './ThemeProvider';
export { defaultTheme, providedThemes, spacingsDefault, type AppTheme } from './themes';
