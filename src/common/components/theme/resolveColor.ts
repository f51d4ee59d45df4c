import type { AppTheme } from './themes';

/** A colour as components take it: a name of the theme, or a literal that begins with "#" or "rgba(". */
export function resolveColor({ colors }: Pick<AppTheme, 'colors'>, color?: string) {
  if (!color) return colors.gray;
  if (color.startsWith('#') || color.startsWith('rgba(')) return color;
  if (color in colors) return colors[color as keyof typeof colors];
  console.warn(`Invalid color name: ${color}`);
  return colors.gray;
}
