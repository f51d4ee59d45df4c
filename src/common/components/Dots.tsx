import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { anyColor, useTheme } from './theme';

const LAST_STEP_MS = 50;

interface DotsProps {
  /** Before 0 no dot is lit, after 0 all are; at 0 they light up one by one. */
  stage?: number;
  dots?: number;
  /** Starts anew once all are lit. */
  repeat?: boolean;
  /** The milliseconds from one dot to the next, above 0. */
  step?: number;
  size?: number;
  spacing?: number;
  /** Colours of the theme by their names, or any others. */
  colors?: { default: string; highlight: string };
  opacities?: { default?: number; highlight?: number };
}

export function Dots({
  stage = 0,
  dots = 3,
  repeat = true,
  step = 400,
  size = 4,
  spacing = 4,
  colors = { default: 'gray35', highlight: 'gray' },
  opacities = {},
}: DotsProps) {
  const theme = useTheme();
  const lit = useLitDots({ stage, dots, repeat, step });
  return (
    <View style={styles.row}>
      {Array.from({ length: dots }, (_, index) => {
        const state = index < lit ? 'highlight' : 'default';
        const look = { backgroundColor: anyColor(theme, colors[state]), opacity: opacities[state] || 1 };
        const place = { width: size, height: size, borderRadius: size / 2, marginLeft: index && spacing };
        return <View key={index} style={[look, place]} />;
      })}
    </View>
  );
}

function useLitDots({ stage, dots, repeat, step }: Required<Pick<DotsProps, 'stage' | 'dots' | 'repeat' | 'step'>>) {
  const [lit, setLit] = useState(stage > 0 ? dots : 0);

  useEffect(() => {
    if (stage !== 0) {
      // The dot that has just been lit is seen for its whole time.
      const timer = setTimeout(() => setLit(stage > 0 ? dots : 0), step + LAST_STEP_MS);
      return () => clearTimeout(timer);
    }
    const lightNext = () => setLit((lit) => (lit < dots ? lit + 1 : repeat ? 0 : lit));
    lightNext();
    const timer = setInterval(lightNext, step);
    return () => clearInterval(timer);
  }, [stage, dots, repeat, step]);

  return lit;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
