/*
 * Plays a looping lesson in choosing a mood: the question shrinks, a finger slides upwards, and
 * words and petals appear in step with it. All the animations share one duration and place their
 * frames as fractions of it, which is what keeps them together. Nothing here reads or saves a
 * mood; a tap anywhere only calls onPress.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../../common/components/text/typography';
import { UnScaleText } from '../../../common/components/text/UnScaleText';
import { useTheme } from '../../../common/components/theme';
import { KeyframeView, type Frame } from '../../../platform/views/KeyframeView';
import { moodText } from './Emerging';
import { MoodFlower } from './MoodFlower';
import { MoodStage } from './MoodStage';

const MILLIS = 4560;
/**
 * From worst to best. The place in this list is the mood's number for all the timing below, and
 * there must be as many words as the flower has parts.
 */
const words = ['很差', '一般', '还不错', '很棒'];

/** The question steps back while the moods show, one after the other. */
const questionFrames: Frame[] = [
  { at: 0 },
  { at: 0.15, scale: 0.55, opacity: 0.3 },
  { at: 0.88, scale: 0.55, opacity: 0.3 },
  { at: 1 },
];

/**
 * Gives 0.16, 0.34, 0.52 and 0.70 for the four moods.
 */
const startOf = (mood: number) => 0.16 + mood * 0.18;

/**
 * A word is gone after 0.18, exactly when the next one starts, so two never overlap. The last ends
 * at 0.88, when the question begins to return.
 */
const wordFrames = words.map((_, mood): Frame[] => [
  { at: 0, opacity: 0 },
  { at: startOf(mood), opacity: 0 },
  { at: startOf(mood) + 0.04 },
  { at: startOf(mood) + 0.14 },
  { at: startOf(mood) + 0.18, opacity: 0 },
  { at: 1, opacity: 0 },
]);

/**
 * Unlike the words, the parts stay until 0.92, so the flower fills up and then fades as a whole.
 * MoodFlower counts its levels from 1, hence the level - 1 at the lookup.
 */
const partFrames = words.map((_, mood): Frame[] => [
  { at: 0, opacity: 0 },
  { at: startOf(mood), opacity: 0 },
  { at: startOf(mood) + 0.08 },
  { at: 0.92 },
  { at: 1, opacity: 0 },
]);

const RISE = 150;
/**
 * The finger arrives at 0.78, just when the last part is fully lit. It ends in another place than
 * it began, but is invisible at both ends, so the jump between rounds does not show.
 */
const fingerFrames: Frame[] = [
  { at: 0, opacity: 0, scale: 1.5 },
  { at: startOf(0) - 0.06, opacity: 0, scale: 1.5 },
  { at: startOf(0), opacity: 0.6 },
  { at: startOf(3) + 0.08, opacity: 0.6, translateX: RISE },
  { at: startOf(3) + 0.14, opacity: 0, translateX: RISE, scale: 1.5 },
  { at: 1, opacity: 0, translateX: RISE, scale: 1.5 },
];

/** Shows how to answer, until somebody taps. */
export function MoodDemonstration({ onPress }: { onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="上下滑动，选择今天的心情。点按屏幕继续"
      style={[StyleSheet.absoluteFill, { backgroundColor: colors.dark }]}
      onPress={onPress}
    >
      <MoodStage
        line={
          <KeyframeView loop millis={MILLIS} frames={questionFrames}>
            <UnScaleText style={moodText}>今天感觉怎么样</UnScaleText>
          </KeyframeView>
        }
        word={words.map((word, mood) => (
          <KeyframeView key={word} loop millis={MILLIS} frames={wordFrames[mood]!} style={styles.word}>
            <UnScaleText style={moodText}>{word}</UnScaleText>
          </KeyframeView>
        ))}
        picture={
          <MoodFlower
            light={(part, level) => (
              <KeyframeView key={level} loop millis={MILLIS} frames={partFrames[level - 1]!} style={StyleSheet.absoluteFill}>
                {part}
              </KeyframeView>
            )}
          />
        }
      />
      <View style={styles.way}>
        <KeyframeView loop millis={MILLIS} frames={fingerFrames} style={styles.finger} />
      </View>
      <BodyTextV2 color="white50" style={styles.next}>
        点按屏幕继续
      </BodyTextV2>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  word: { position: 'absolute' },
  // Its right is upwards.
  way: { position: 'absolute', right: '16%', bottom: 140, transform: [{ rotate: '-90deg' }] },
  finger: { width: 36, height: 36, borderWidth: 2, borderRadius: 18, borderColor: 'white', backgroundColor: '#FFFFFF66' },
  next: { position: 'absolute', left: 0, right: 0, bottom: 44, textAlign: 'center' },
});
