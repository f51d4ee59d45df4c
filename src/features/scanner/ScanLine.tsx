/*
 * Draws a glowing line as an SVG and moves it from the top of the square to its bottom in an
 * endless loop. The animated value drives only `translateY`, so the drawing itself stays the same
 * while it moves. `side` sets both the width of the drawing and the length of the way.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { useTheme } from '../../common/components/theme';
import { Drawing } from '../../platform/views/Drawing';

const HEIGHT = 14;
const ROUND_MS = 3000;

/** A line of light that runs down the frame, again and again. */
export function ScanLine({ side }: { side: number }) {
  const { main } = useTheme().colors;
  const [scanningLineTop] = useState(() => new Animated.Value(0));

  // The way ends at `side - HEIGHT`, so the line stays inside the square: with a side of 252 it
  // stops at 238, and its lower edge touches 252. A new side stops the old loop before another
  // starts.
  useEffect(() => {
    const movement = Animated.timing(scanningLineTop, {
      toValue: side - HEIGHT,
      duration: ROUND_MS,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    // Each round sets the value back to its start, so the line jumps to the top and does not
    // travel back up.
    const rounds = Animated.loop(movement);
    rounds.start();
    return () => rounds.stop();
  }, [scanningLineTop, side]);

  return (
    <Animated.View style={{ height: HEIGHT, transform: [{ translateY: scanningLineTop }] }}>
      <Drawing viewBox={`0 0 ${side} ${HEIGHT}`} body={lineOfLight(main, side)} />
    </Animated.View>
  );
}

/** Brightest in its middle, and with a glow around it. */
const lineOfLight = (color: string, width: number) => `
  <defs>
    <linearGradient id="scan-line">
      <stop offset="0" stop-color="${color}" stop-opacity="0"/>
      <stop offset="0.5" stop-color="${color}"/>
      <stop offset="1" stop-color="${color}" stop-opacity="0"/>
    </linearGradient>
    <radialGradient id="scan-glow">
      <stop offset="0" stop-color="${color}" stop-opacity="0.6"/>
      <stop offset="1" stop-color="${color}" stop-opacity="0"/>
    </radialGradient>
  </defs>
  <ellipse cx="${width / 2}" cy="${HEIGHT / 2}" rx="${width / 2}" ry="${HEIGHT / 2}" fill="url(#scan-glow)"/>
  <rect y="${HEIGHT / 2 - 1}" width="${width}" height="2" fill="url(#scan-line)"/>`;
