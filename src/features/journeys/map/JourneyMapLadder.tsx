/*
 * Draws the lines of the day, a trail that grows and a button that climbs with `journeyProgress`,
 * and sets the action nodes around them. A change of progress starts both glides together, and if
 * the button arrives with a progress of exactly 1, `onComplete` is called. Nodes take their place
 * by their index in `actions`; when the parent drops a collected one, those behind it move up and
 * a waiting one may come in. The button's place is also the target to which collected nodes fly.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CaptionText } from '../../../common/components/text/typography';
import { Drawing } from '../../../platform/views/Drawing';
import { Motion, MovingView } from '../../../platform/views/Motion';
import { useLatest } from '../../../platform/views/useLatest';
import type { DayAction } from '../JourneyModel';
import { JourneyMapActionNode } from './JourneyMapActionNode';
import { climbingButton } from './mapDrawings';
import { ACTION_BOX, ACTION_COORDINATE, buttonAt, LINES, NODE_SIZE } from './mapPlaces';

/**
 * Trail and button share this time and the same easing, so they stay together on the way. At a
 * progress of 0.5 the trail ends at half the height, and the middle of the button, 38 below its
 * top, is 2 above that.
 */
const CLIMB_MS = 2000;
/** What has no height at all would come up with a jump. */
const LEAST_TRAIL = 0.001;
/**
 * Needs as many colours as `locations` has entries in the gradient below. Since the trail is
 * scaled and not cut, the fading shrinks along with it.
 */
const TRAIL = ['#fff', '#fff', '#ffffff88', '#ffffff50', '#ffffff20', '#ffffff10', '#ffffff00'] as const;

interface JourneyMapLadderProps {
  actions: readonly DayAction[];
  /** The share of the day that is collected, from 0 to 1. */
  journeyProgress: number;
  onPress: (action: DayAction) => void;
  onCollect: (action: DayAction) => void;
  /** The button has reached the top. */
  onComplete: () => void;
}

/** The day from nothing to 完成, with the actions around it. The first ones have a place; others follow as it becomes free. */
export function JourneyMapLadder({ actions, journeyProgress, onPress, onCollect, onComplete }: JourneyMapLadderProps) {
  // One ref for the nodes together: whichever is being collected holds the others back.
  const actionRuning = useRef(false);
  // The map passes a new function at each render. As a direct dependency of the effect it would
  // start the glides anew each time.
  const complete = useLatest(onComplete);
  const button = buttonAt(journeyProgress);
  const trailLength = Math.max(journeyProgress, LEAST_TRAIL);
  // Begins at the progress already made, so a map opened halfway through the day does not climb
  // from the bottom.
  const [climb] = useState(() => new Motion({ translateX: button.left, translateY: button.top }));
  const [glow] = useState(() => new Motion({ scaleY: trailLength }));

  useEffect(() => {
    // Cleared by the cleanup when the progress changes or the ladder goes, so that the end of an
    // outdated glide does not report a complete day.
    let isCurrent = true;
    void glow.glideTo({ scaleY: trailLength }, CLIMB_MS, 'inOut');
    void climb.glideTo({ translateY: button.top }, CLIMB_MS, 'inOut').then(() => {
      // The exact comparison works because the map divides a count by itself when the day is
      // complete, which gives 1 without rounding.
      if (isCurrent && journeyProgress === 1) complete.current();
    });
    return () => void (isCurrent = false);
  }, [climb, glow, button.top, trailLength, journeyProgress, complete]);

  return (
    <View style={styles.box}>
      {LINES.map((label, line) => (
        <View key={label} style={[styles.row, { bottom: line * 0.2 * ACTION_BOX.HEIGHT - 6 }]}>
          <CaptionText color={line === LINES.length - 1 ? 'white' : 'white30'} style={styles.label}>
            {label}
          </CaptionText>
          <View style={[styles.line, line === LINES.length - 1 && styles.topLine]} />
        </View>
      ))}
      <MovingView motion={glow} style={styles.trail}>
        <LinearGradient colors={TRAIL} locations={[0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.88]} style={StyleSheet.absoluteFill} />
      </MovingView>
      <MovingView
        motion={climb}
        accessibilityRole="progressbar"
        accessibilityLabel="今日进度"
        aria-valuenow={Math.round(100 * journeyProgress)}
        style={styles.button}
      >
        <Drawing {...climbingButton} />
      </MovingView>
      {actions.slice(0, ACTION_COORDINATE.length).map((action, place) => (
        <JourneyMapActionNode
          key={action.type}
          action={action}
          coordinate={ACTION_COORDINATE[place]!}
          targetCoordinate={button}
          actionRuning={actionRuning}
          onPress={() => onPress(action)}
          onCollect={() => onCollect(action)}
        />
      ))}
    </View>
  );
}

/**
 * The trail has the full height of the box and is scaled from its bottom; from the default origin
 * it would grow out of the middle. Rows are 12 high and set 6 lower than their share, which puts
 * their middle on it: the one for 60% is centred at 3 * 0.2 = 0.6 of the height.
 */
const styles = StyleSheet.create({
  box: { width: ACTION_BOX.WIDTH, height: ACTION_BOX.HEIGHT },
  row: { position: 'absolute', right: 20, left: 20, flexDirection: 'row', alignItems: 'center', gap: 10, height: 12 },
  label: { width: 30, textAlign: 'right' },
  line: { flex: 1, height: 0, borderTopWidth: 2, borderStyle: 'dashed', borderColor: 'rgba(255,255,255,0.1)' },
  topLine: { borderStyle: 'solid' },
  trail: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: ACTION_BOX.WIDTH / 2 - 3,
    width: 6,
    transformOrigin: 'bottom',
  },
  button: { position: 'absolute', top: 0, left: 0, width: NODE_SIZE, height: NODE_SIZE },
});
