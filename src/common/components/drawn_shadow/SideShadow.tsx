import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { processColor, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

export type Sides = string | readonly string[];

interface SideShadowSetting {
  /** "top", "bottom" and "right", as a list or joined by "-". */
  side?: Sides;
  width?: number;
  height?: number;
  color?: string;
  border?: number;
  opacity?: number;
  /** Turns the gradients round, and moves the shadows at the bottom and on the right past the edge. */
  inset?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface SideShadowProps {
  setting: SideShadowSetting;
  children?: ReactNode;
}

const DARK_TO_CLEAR = [0.5, 0.2, 0];

/** Paints soft shadows along chosen sides of its content. */
export function SideShadow({ setting, children }: SideShadowProps) {
  const { side = 'bottom', width = 0, height = 0, color = '#000', border = 0, opacity = 1, inset = false, style } = setting;
  const sides = typeof side === 'string' ? side.split('-') : side;
  if (!Array.isArray(sides)) {
    console.error('The sides of a shadow must be a text or a list', side);
    return null;
  }

  const thickness = border + 2;
  const past = inset ? -thickness : 0;
  const strips = [
    { side: 'top', place: { top: 0, left: 0, width, height: thickness }, from: { x: 0, y: 1 }, to: { x: 0, y: 0 } },
    { side: 'bottom', place: { bottom: past, left: 0, width, height: thickness }, from: { x: 0, y: 0 }, to: { x: 0, y: 1 } },
    { side: 'right', place: { top: 0, right: past, width: thickness, height }, from: { x: 0, y: 0 }, to: { x: 1, y: 0 } },
  ].filter(({ side }) => sides.includes(side));
  const shades = DARK_TO_CLEAR.map((share) => withOpacity(color, share * opacity)) as [string, string, string];
  const margins = {
    marginBottom: sides.includes('bottom') ? thickness : 0,
    marginRight: sides.includes('right') ? thickness : 0,
  };

  return (
    <View style={[styles.container, style]}>
      <View style={[styles.content, margins]}>{children}</View>
      {strips.map(({ side, place, from, to }) => (
        <LinearGradient
          key={side}
          colors={shades}
          start={inset ? to : from}
          end={inset ? from : to}
          style={[styles.strip, place]}
        />
      ))}
    </View>
  );
}

function withOpacity(color: string, opacity: number) {
  const bits = Number(processColor(color));
  return `rgba(${(bits >> 16) & 255}, ${(bits >> 8) & 255}, ${bits & 255}, ${opacity})`;
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  content: { flex: 1, alignSelf: 'stretch' },
  strip: { position: 'absolute', pointerEvents: 'none' },
});
