import { View, type ViewProps } from 'react-native';

import type { IconName } from '../../img/iconNames';
import { useIconDrawing } from '../../img/useIconDrawing';
import { resolveColor, useTheme } from '../theme';
import { IconDrawing } from './IconDrawing';

export { IconNames, type IconName } from '../../img/iconNames';

export interface IconProps extends ViewProps {
  icon: IconName;
  /** The side of its square. */
  size?: number;
  /** A colour of the theme by its name, or any other colour. */
  color?: string;
}

export function Icon({ icon, size = 24, color = 'gray', style, ...viewProps }: IconProps) {
  const theme = useTheme();
  const drawing = useIconDrawing(icon);
  return (
    <View {...viewProps} style={[{ width: size, height: size }, style]}>
      {drawing && <IconDrawing drawing={drawing} color={resolveColor(theme, color)} />}
    </View>
  );
}
