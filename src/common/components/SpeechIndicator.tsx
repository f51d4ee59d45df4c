/*
 * Stacks the icons of `PARTS` in one square and, while `playing`, shows one, two, then all three
 * of them in a loop; at rest all three show.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from './icons/Icon';

const FRAME_MS = 333;

/** The loudspeaker and its waves. */
const PARTS = [IconNames.SPEECH_0, IconNames.SPEECH_1, IconNames.SPEECH_2];
const ALL = PARTS.length - 1;

interface SpeechIndicatorProps {
  playing: boolean;
  size?: number;
}

/** Moves while something is read aloud. */
export function SpeechIndicator({ playing, size = 36 }: SpeechIndicatorProps) {
  const [last, setLast] = useState(ALL);
  useEffect(() => {
    if (!playing) return;
    // From rest `last` is 2, so the first tick gives (2 + 1) % 3 = 0 and only the first icon
    // stays.
    const timer = setInterval(() => setLast((last) => (last + 1) % PARTS.length), FRAME_MS);
    return () => {
      clearInterval(timer);
      // Without this, stopping in the middle of a round would leave some icons hidden.
      setLast(ALL);
    };
  }, [playing]);

  return (
    <View style={{ width: size, height: size }}>
      {PARTS.slice(0, last + 1).map((icon) => (
        <Icon key={icon} icon={icon} size={size} style={StyleSheet.absoluteFill} />
      ))}
    </View>
  );
}
