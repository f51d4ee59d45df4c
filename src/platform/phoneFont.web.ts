import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** Few Chinese fonts have a medium weight, and a browser would show the regular one: thicken it by a hair, on all sides. */
const MEDIUM = { WebkitTextStroke: '0.02em' } as TextStyle;

/** No character stands alone on the last line. The shorter `textWrap` would break texts that are to have one line. */
const BALANCED = { textWrapStyle: 'balance' } as TextStyle;

/**
 * Where a family is missing, a browser falls back to a font with serifs unless the style names another. On Linux the
 * system's own has no Chinese, which needs a name, too.
 */
export function phoneFont(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const { fontFamily, fontWeight, textAlign } = StyleSheet.flatten(style) ?? {};
  return [
    style,
    fontFamily ? { fontFamily: `${fontFamily}, System, Noto Sans CJK SC` } : undefined,
    fontWeight === '500' && MEDIUM,
    textAlign === 'center' && BALANCED,
  ];
}
