import { lazy, Suspense } from 'react';
import { View, type ViewProps } from 'react-native';

import { loadPart } from '../../platform/loadPart';
import type { IconName } from '../img/iconNames';
import { startDrawings } from '../img/startIcons';
import { IconDrawing } from './IconDrawing';
import { resolveColor, useTheme } from './theme';

export { IconNames, type IconName } from '../img/iconNames';

export interface IconProps extends ViewProps {
  icon: IconName;
  /** The side of its square. */
  size?: number;
  /** A colour of the theme by its name, or any other colour. */
  color?: string;
}

/** Hundreds, of which the start needs a few. */
const OtherIcon = lazy(() => loadPart(() => import('./OtherIcon')).catch(() => ({ default: () => null })));

export function Icon({ icon, size = 24, color = 'gray', style, ...viewProps }: IconProps) {
  const ink = resolveColor(useTheme(), color);
  return (
    <View {...viewProps} style={[{ width: size, height: size }, style]}>
      {icon in startDrawings ? (
        <IconDrawing drawing={startDrawings[icon as keyof typeof startDrawings]} color={ink} />
      ) : (
        <Suspense>
          <OtherIcon icon={icon} color={ink} />
        </Suspense>
      )}
    </View>
  );
}
