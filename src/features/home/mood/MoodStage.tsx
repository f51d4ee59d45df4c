import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useTheme } from '../../../common/components/theme';

/** The height of the screen that the places are meant for. Lower ones draw everything closer together. */
const HEIGHT = 700;
const PICTURE = 200;

interface MoodStageProps {
  /** The question, or the greeting. */
  line: ReactNode;
  /** The mood in a word, which whoever cannot see it hears elsewhere. */
  word: ReactNode;
  picture: ReactNode;
}

/** Where the texts and the picture of a mood stand. */
export function MoodStage({ line, word, picture }: MoodStageProps) {
  const { bigText } = useTheme();
  const scale = Math.min(useWindowDimensions().height / HEIGHT, 1);
  const texts = { transform: [{ scale: bigText ? 1.25 : 1 }] };
  return (
    <View style={styles.stage}>
      <View style={[styles.line, texts, { bottom: 600 * scale }]}>{line}</View>
      <View aria-hidden style={[styles.line, texts, { bottom: 530 * scale }]}>
        {word}
      </View>
      <View style={[styles.picture, { bottom: 296 * scale, width: PICTURE * scale, height: PICTURE * scale }]}>{picture}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  line: { position: 'absolute', left: 0, right: 0, height: 0, alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute', alignSelf: 'center' },
});
