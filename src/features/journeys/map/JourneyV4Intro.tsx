/*
 * Shows a breathing button over a looping video and, after a tap on the words below it, lets it
 * glide away before anything else happens. `start` waits for that glide and then tells the user
 * guide manager that the journey was started. Somebody who has joined needs no more, since the
 * home then puts the map here; others are led to the introduction of the journey, if there is data
 * for it. `isStarting` both turns away second taps and tells after the wait whether the page is
 * still there.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { DeviceHeight } from '../../../common/components/edges/deviceSize';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView } from '../../../platform/views/KeyframeView';
import { Motion, MovingView } from '../../../platform/views/Motion';
import { Video } from '../../../platform/views/Video';
import type { UserGuideManager } from '../../guides/UserGuideManager';
import type { Journey } from '../JourneyManager';
import { climbingButton } from './mapDrawings';
import ground from './videos/ground.webm';

const START_MS = 2000;
/**
 * Ripple and breath have the same period, so they keep in step.
 */
const RIPPLE_MS = 3000;
/** High above the words, and hardly to be seen. */
const away = { scale: 0.01, translateY: -(0.16 * DeviceHeight + 75) };
/**
 * The resting place, used for the beginning and for putting the button back.
 */
const atStart = { scale: 1, translateY: 0 };

/**
 * The ring is invisible at both ends, which hides the jump from the largest size back to the
 * smallest. Being 150 wide, it grows from 67.5 to 187.5.
 */
const ripple = [
  { at: 0, scale: 0.45, opacity: 0 },
  { at: 0.25, scale: 0.65, opacity: 0.7 },
  { at: 1, scale: 1.25, opacity: 0 },
];
/**
 * Ends as it begins, so the loop has no seam. At its widest the button of 96 measures about 104.
 */
const breath = [
  { at: 0, scale: 1 },
  { at: 0.5, scale: 1.08 },
  { at: 1, scale: 1 },
];

interface JourneyV4IntroProps {
  /** Whether the person is on the journey already. */
  joined: boolean;
  /** Nothing when it cannot be joined. */
  defaultJourneyData?: Journey;
  navigation: Navigation;
  userGuideManager: UserGuideManager;
}

/** Invites to the journey. Once it was begun, the map takes its place. */
export function JourneyV4Intro({ joined, defaultJourneyData, navigation, userGuideManager }: JourneyV4IntroProps) {
  const { colors } = useTheme();
  const [image] = useState(() => new Motion(atStart));
  // A ref, because a second tap must see the change at once and nothing drawn depends on it.
  const isStarting = useRef(false);

  useEffect(() => {
    navigation.setParams({ title: '', headerShown: false });
    // Leaving the page clears the ref, which `start` reads after its wait.
    return () => void (isStarting.current = false);
  }, [navigation]);

  async function start() {
    if (isStarting.current) return;
    isStarting.current = true;
    // On a screen 800 high the button rises by 0.16 * 800 + 75 = 203 while it shrinks to a
    // hundredth.
    await image.glideTo(away, START_MS, 'inOut');
    if (!isStarting.current) return; // the person has left
    isStarting.current = false;
    void userGuideManager.updateData('journey4FirstStart');
    // The button is not put back here, as the map is about to take the place of this component.
    if (joined) return;
    // Another page may have been opened during the two seconds of the glide; without the question
    // about focus this would navigate from under it.
    if (defaultJourneyData && navigation.isFocused()) {
      const { id: journeyId, qnr_id: qnrId = null } = defaultJourneyData;
      navigation.navigate('JourneyIntroduce', { journeyId, qnrId, detail: defaultJourneyData });
    }
    // Put back without a glide, so it is in place when the person returns. The same happens when
    // there was no journey to open.
    image.moveTo(atStart);
  }

  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.dark }]}>
      <Video source={ground} loop />
      <MovingView motion={image} style={styles.image}>
        <KeyframeView frames={ripple} millis={RIPPLE_MS} loop style={[styles.ring, styles.ripple]} />
        <KeyframeView frames={breath} millis={RIPPLE_MS} loop style={styles.button}>
          <Drawing {...climbingButton} />
        </KeyframeView>
      </MovingView>
      <Button style={styles.start} onPress={() => void start()}>
        <HeadTextV2 color="white">开启旅程</HeadTextV2>
      </Button>
    </View>
  );
}

/**
 * `ring` is absolute, so it takes no room beside the button; the centring of `image` puts both on
 * the same middle.
 */
const styles = StyleSheet.create({
  image: {
    position: 'absolute',
    top: 0.54 * DeviceHeight,
    right: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    height: 150,
  },
  ring: { position: 'absolute', width: 150, height: 150, borderRadius: 75 },
  ripple: { borderWidth: 2, borderColor: '#00DCCA' },
  button: { width: 96, height: 96 },
  start: {
    position: 'absolute',
    top: 0.75 * DeviceHeight,
    alignSelf: 'center',
    minWidth: 152,
    minHeight: 48,
    paddingHorizontal: 24,
    borderRadius: 24,
    backgroundColor: 'rgba(255,255,255,0.1)',
    boxShadow: '0 0 12px rgba(255,255,255,0.25)',
  },
});
