import { View, type ViewProps } from 'react-native';

import { Drawing } from '../../platform/views/Drawing';
import { iconDrawings } from '../img/iconDrawings';
import type { IconName } from '../img/iconNames';
import { resolveColor, useTheme } from './theme';

export { IconNames, type IconName } from '../img/iconNames';

export interface IconProps extends ViewProps {
  icon: IconName;
  /** The side of its square. */
  size?: number;
  /** A colour of the theme by its name, or any other colour. */
  color?: string;
}

export function Icon({ icon, size = 24, color = 'gray', style, ...viewProps }: IconProps) {
  const theme = useTheme();
  const drawing: string | undefined = iconDrawings[icon];
  return (
    <View {...viewProps} style={[{ width: size, height: size }, style]}>
      {drawing && <Drawing body={inLines(drawing)} viewBox="0 0 24 24" color={resolveColor(theme, color)} />}
    </View>
  );
}

const inLines = (drawing: string) =>
  `<g fill="none" stroke="currentColor" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round">${drawing}</g>`;
