/*
 * Gives a view the shadow for its `elevation`; the caller's `style` comes last in the array and so
 * overrides the shadow and border.
 */
import { View, type ViewProps } from 'react-native';

import { elevation as shadowOf } from '../../platform/elevation';
import { Colors } from './theme/legacyStyles';

interface ShadowWrapperProps extends ViewProps {
  elevation?: number;
}

export const ShadowWrapper = ({ elevation = 0, style, ...props }: ShadowWrapperProps) => (
  <View {...props} style={[shadowOf(elevation), { borderColor: Colors.borderColor, borderWidth: 0 }, style]} />
);
