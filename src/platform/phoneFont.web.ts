import { processColor, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** Few Chinese fonts have a medium weight, and a browser would show the regular one: thicken it by a hair, on all sides. */
const MEDIUM = { WebkitTextStroke: '0.02em' } as TextStyle;

/** Half-transparent strokes would show over their letters, which then look hollow: the text lets its ground through as a whole. */
function medium({ color, opacity = 1 }: TextStyle): TextStyle {
  const argb = processColor(color);
  if (typeof argb !== 'number' || argb >= 0xff000000) return MEDIUM;
  const ink = `#${(argb & 0xffffff).toString(16).padStart(6, '0')}`;
  return { ...MEDIUM, color: ink, opacity: (Number(opacity) * (argb >>> 24)) / 0xff };
}

/** No character stands alone on the last line. The shorter `textWrap` would break texts that are to have one line. */
const BALANCED = { textWrapStyle: 'balance' } as TextStyle;

/**
 * Where a family is missing, a browser falls back to a font with serifs unless the style names another. On Linux the
 * system's own has no Chinese, which needs a name, too.
 */
export function phoneFont(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const flat = StyleSheet.flatten(style) ?? {};
  const { fontFamily, fontWeight, textAlign } = flat;
  return [
    style,
    fontFamily ? { fontFamily: `${fontFamily}, System, Noto Sans CJK SC` } : undefined,
    fontWeight === '500' && medium(flat),
    textAlign === 'center' && BALANCED,
  ];
}
