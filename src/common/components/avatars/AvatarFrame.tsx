import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { anyColor, useTheme } from '../theme';

export interface AvatarLook {
  /** The outer diameter. */
  size?: number;
  borderWidth?: number;
  /** A colour of the theme by its name, or any other colour. */
  borderColor?: string;
  onPress?: () => void;
  /** Callers pass it; the picture is the same. */
  dark?: boolean;
  /** Callers pass it; the picture is the same. */
  namePlaceholder?: boolean;
}

interface AvatarFrameProps extends AvatarLook {
  picture: (size: number) => ReactElement;
}

/** The circle, with its ring, around a picture of a person. */
export function AvatarFrame({ size = 44, borderWidth = 0, borderColor = 'white', onPress, picture }: AvatarFrameProps) {
  const theme = useTheme();
  const innerSize = size - 2 * borderWidth;
  const inner = [styles.inner, circle(innerSize)];
  return (
    <View
      style={[
        styles.outer,
        circle(size),
        { borderWidth, borderColor: anyColor(theme, borderColor), backgroundColor: theme.colors.white40 },
      ]}
    >
      {onPress ? (
        <Pressable accessibilityRole="button" accessibilityLabel="头像" style={inner} onPress={onPress}>
          {picture(innerSize)}
        </Pressable>
      ) : (
        <View style={inner}>{picture(innerSize)}</View>
      )}
    </View>
  );
}

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  outer: { alignItems: 'center', justifyContent: 'center' },
  inner: { overflow: 'hidden' },
});
