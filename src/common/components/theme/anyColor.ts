import type { AppTheme } from './themes';

/** A colour of the theme by its name; any other text stands for itself. */
export const anyColor = ({ colors }: Pick<AppTheme, 'colors'>, color: string) =>
  (colors as Record<string, string>)[color] ?? color;
