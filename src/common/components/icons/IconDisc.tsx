import { StyleSheet, View } from 'react-native';

import { anyColor, useTheme } from '../theme';
import { Icon, type IconProps } from './Icon';

interface IconDiscProps extends Pick<IconProps, 'icon' | 'color'> {
  /** Across the disc. */
  size: number;
  iconSize: number;
  /** A colour of the theme by its name, or any other colour. */
  ground: string;
}

export const IconDisc = ({ size, iconSize, ground, ...icon }: IconDiscProps) => (
  <View
    style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor: anyColor(useTheme(), ground) }]}
  >
    <Icon {...icon} size={iconSize} />
  </View>
);

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
