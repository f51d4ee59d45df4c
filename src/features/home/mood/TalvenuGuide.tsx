/*
 * Draws a full-screen question about today's mood, which is answered by dragging, by arrow keys or
 * by stepping, and confirmed with the ring at the bottom. A MoodMotion made from the manager holds
 * the animated values and the stage, and the gestures go to it, while the chosen level and the
 * greeting are read from the manager itself. The stage decides whether the texts ask, greet or
 * show a kept answer, and the animated level blends the words and the flower between two moods.
 * Confirming waits for the greeting before it leaves the screen.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { adjustable } from '../../../common/components/gestures/adjustable';
import { draggedUpAndDown } from '../../../common/components/gestures/dragUpAndDown';
import { DeviceBack } from '../../../common/components/phone/DeviceBack';
import { UnScaleText } from '../../../common/components/text/UnScaleText';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { closeScreen } from '../../../navigation/closeScreen';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { Emerging, moodText } from './Emerging';
import { MoodDemonstration } from './MoodDemonstration';
import { MoodFlower } from './MoodFlower';
import { MoodMotion } from './MoodMotion';
import { BEST, moods, wordOf } from './moods';
import { MoodStage } from './MoodStage';

/**
 * The two managers are named here and again in the call of withAppContext, and both lists have to
 * agree. Navigation and route come with the screen.
 */
type Props = ScreenProps<'TalvenuGuide'> & FromAppContext<'talvenuManager' | 'userGuideManager'>;

/** Asks how the person feels today, and says something kind. */
const TalvenuGuide = withAppContext(['talvenuManager', 'userGuideManager'])(function TalvenuGuide({
  talvenuManager,
  userGuideManager,
  navigation,
  route,
}: Props) {
  const { colors } = useTheme();
  // Made once per mounted screen, so that the animated values survive each render and the effects
  // below do not run again because of a new object.
  const [motion] = useState(() => new MoodMotion(talvenuManager));
  const { _status: level, _greeting: greeting } = talvenuManager;
  // While it is "choosing", the words of all moods lie on top of each other and fade by level.
  // Otherwise one word stands there, pale when the answer is "kept". A kept answer without a
  // greeting falls through to the question.
  const { stage } = motion;

  useEffect(() => void motion.appear(), [motion]);
  // The answer from before can still be on its way from the phone's storage.
  useEffect(() => motion.settle(), [motion, level]);

  // The navigation has to come after the wait, or the greeting would be cut off. The ring is
  // disabled during the stage "greeting", which keeps a second tap from starting this again. If
  // another screen has the focus by then, this one is taken away by its own route key and that
  // other screen stays in front.
  async function confirm() {
    await motion.greet();
    // Somebody may have opened another screen meanwhile.
    if (navigation.isFocused()) navigation.navigate('AppTab#HealthTestHomeTalvenu');
    else closeScreen(navigation, route.key);
  }

  // The fade runs in two halves: up to 0.5 the dark ground appears, and from 0.5 to 1 the contents
  // appear on it. In the flower the layer of a mood fills between the level below and its own, so
  // at level 2.5 layers 1 and 2 are full and layer 3 is half lit. The demonstration comes last and
  // so lies over the drag area and the ring until the guide is marked as seen.
  return (
    <>
      <DeviceBack onPress={() => {}} />
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: colors.dark, opacity: follow(motion.fade, [0, 0.5], [0, 1]) }]}
      />
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: follow(motion.fade, [0.5, 1], [0, 1]) }]}>
        <MoodStage
          line={
            stage === 'greeting' ? (
              <Emerging shown={follow(motion.greeting, [0.3, 0.8], [0, 1])} from={{ size: 16 }}>
                <UnScaleText role="status" style={moodText}>
                  {greeting}
                </UnScaleText>
              </Emerging>
            ) : stage === 'kept' && greeting ? (
              <UnScaleText accessibilityRole="header" style={moodText}>
                {greeting}
              </UnScaleText>
            ) : (
              <Emerging shown={follow(motion.level, [0, 0.5], [1, 0])} from={{ size: 16, opacity: 0.4 }}>
                <UnScaleText accessibilityRole="header" style={moodText}>
                  今天感觉怎么样
                </UnScaleText>
              </Emerging>
            )
          }
          word={
            stage === 'choosing' ? (
              moods.slice(1).map(({ word }, index) => (
                <Emerging key={word} shown={follow(motion.level, nearTo(index + 1), [0, 1, 1, 0])} from={{ size: 14 }}>
                  <UnScaleText style={moodText}>{word}</UnScaleText>
                </Emerging>
              ))
            ) : (
              <UnScaleText style={[moodText, styles.word, stage === 'kept' && styles.pale]}>{wordOf(level)}</UnScaleText>
            )
          }
          picture={
            <MoodFlower
              light={(part, mood) => (
                <Animated.View
                  key={mood}
                  style={[StyleSheet.absoluteFill, { opacity: follow(motion.level, [mood - 1, mood], [0, 1]) }]}
                >
                  {part}
                </Animated.View>
              )}
            />
          }
        />
        <View
          {...motion.handlers}
          {...adjustable((by) => motion.step(by), KEYS)}
          accessibilityLabel="今天的心情"
          aria-valuemin={0}
          aria-valuemax={BEST}
          aria-valuenow={level}
          aria-valuetext={wordOf(level) || '未选择'}
          style={[StyleSheet.absoluteFill, draggedUpAndDown]}
        />
        <Button
          accessibilityLabel="完成"
          hitSlop={12}
          disabled={stage === 'greeting'}
          style={styles.ring}
          onPress={() => void confirm()}
        >
          <View style={styles.innerRing} />
        </Button>
        {!userGuideManager.talvenuClicked && <MoodDemonstration onPress={() => void userGuideManager.updateData('talvenu')} />}
      </Animated.View>
    </>
  );
});

/**
 * The constants below are read when the component renders. By then the whole module has run, so
 * they may stand after it.
 */
export default TalvenuGuide;

/**
 * Without the clamp the line would run on past its ends: the question, which goes from 1 to 0
 * between levels 0 and 0.5, would have -3 at level 2.
 */
const follow = (value: Animated.Value, inputRange: number[], outputRange: number[]) =>
  value.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

/** Between which levels the word of a mood comes and goes. That of the worst comes as soon as somebody begins. */
const nearTo = (mood: number) => (mood === 1 ? [0, 0.5, 1, 1.2] : [mood - 0.5, mood - 0.2, mood, mood + 0.2]);

/**
 * How many levels an arrow key moves the mood, for people who cannot drag.
 */
const KEYS = { ArrowUp: 1, ArrowRight: 1, ArrowDown: -1, ArrowLeft: -1 };

const styles = StyleSheet.create({
  word: { fontSize: 14 },
  pale: { opacity: 0.4 },
  ring: {
    position: 'absolute',
    bottom: 36,
    alignSelf: 'center',
    width: 44,
    height: 44,
    borderWidth: 2,
    borderRadius: 22,
    borderColor: '#FFFFFF33',
  },
  innerRing: { width: 20, height: 20, borderWidth: 2, borderRadius: 10, borderColor: 'white' },
});
