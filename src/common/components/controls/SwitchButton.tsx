import { Switch, type SwitchProps } from 'react-native';

import { phone } from '../../../platform/phone';
import { useTheme } from '../theme';

/** The thumb of a switch that is on has a property of its own in a browser. */
const thumb = (color: string) => ({ thumbColor: color, activeThumbColor: color });

export function SwitchButton({ trackColor, style, ...props }: SwitchProps) {
  const { colors } = useTheme();
  return (
    <Switch
      {...(phone.platformName === 'android' && thumb(colors.white))}
      {...props}
      trackColor={{ true: colors.main, false: colors.gray15, ...trackColor }}
      style={[{ height: 28 }, style]}
    />
  );
}
