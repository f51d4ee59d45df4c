/*
 * Shows one action as a bobbing icon with a progress ring and plays its collection when it is
 * done. Two motions work together: `place` carries the whole node over the map, while `body`
 * shrinks and fades what is inside the button. `phase` goes from rest to shrink to fly, and in the
 * last of these a glowing circle replaces the button and glides to the target. The ladder shares
 * `actionRuning` among its nodes, so that one collection runs at a time, and `onCollect` comes
 * after the flight.
 */
import { useEffect, useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { useHasLeft } from '../../../common/components/hooks/useHasLeft';
import { Icon } from '../../../common/components/icons/Icon';
import { Footnote1TextV2 } from '../../../common/components/text/typography';
import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView } from '../../../platform/views/KeyframeView';
import { Motion, MovingView } from '../../../platform/views/Motion';
import { actionIconOf } from '../../calendar/shared/looks/actionIcons';
import type { DayAction } from '../JourneyModel';
import { ProgressRing } from '../shared/day/ProgressRing';
import { flyingCircle } from './mapDrawings';
import { NODE_SIZE, type Coordinate } from './mapPlaces';

const BOB_MS = 2000;
const SHRINK_MS = 500;
const FLY_MS = 1000;
const MOVE_UP_MS = 400;
const FILL_MS = 1500;

/**
 * The last frame equals the first, so the loop goes round without a jump.
 */
const bob = [
  { at: 0, translateY: 0 },
  { at: 0.5, translateY: 10 },
  { at: 1, translateY: 0 },
];
/**
 * Frames without a shift: the loop keeps running, but the icon holds still while it shrinks.
 */
const still = [{ at: 0 }, { at: 1 }];

interface JourneyMapActionNodeProps {
  action: DayAction;
  coordinate: Coordinate;
  /** Where it flies when it is collected. */
  targetCoordinate: Coordinate;
  /** Whether one of the map is being collected. The others wait. */
  actionRuning: RefObject<boolean>;
  onPress: () => void;
  onCollect: () => void;
}

/** An action of the day. A tap collects it when it is done, and else leads to it. */
export function JourneyMapActionNode({ action, coordinate, targetCoordinate, ...props }: JourneyMapActionNodeProps) {
  const { left, top } = coordinate;
  // The initializer runs once. Later coordinates do not make a new motion but are reached by the
  // glide below.
  const [place] = useState(() => new Motion({ translateX: left, translateY: top }));
  const [body] = useState(() => new Motion({ scale: 1, opacity: 1 }));
  const [phase, setPhase] = useState<'rest' | 'shrink' | 'fly'>('rest');
  const hasLeft = useHasLeft();
  const isDone = action.state === 'done';

  // When an action before this one is collected, this one gets a lower index in the ladder and
  // thereby another coordinate, to which it glides. `void` keeps the result of the glide from
  // being returned to React, which expects a cleanup function or nothing.
  useEffect(() => void place.glideTo({ translateX: left, translateY: top }, MOVE_UP_MS, 'inOut'), [place, left, top]);

  async function startAnimation() {
    const { actionRuning, onCollect } = props;
    // A ref changes at once, so a second tap is turned away even before the next render.
    if (actionRuning.current) return;
    actionRuning.current = true;
    setPhase('shrink');
    await body.glideTo({ scale: 0.1, opacity: 0 }, SHRINK_MS, 'inOut');
    setPhase('fly');
    // The target is that of the render in which the tap was made. Shrinking and flying together
    // take 500 + 1000 = 1500 ms.
    await place.glideTo({ translateX: targetCoordinate.left, translateY: targetCoordinate.top }, FLY_MS, 'inOut');
    // Given back before the question whether the node has left: the ref belongs to the ladder, and
    // the other nodes would stay blocked if it were kept.
    actionRuning.current = false;
    // Who has left the map meanwhile, or sees that of the next day, has not collected it.
    if (!hasLeft()) onCollect();
  }

  // Missing figures count as 0. A target of 0 gives an empty ring instead of a division by zero,
  // and 3 of 2 gives 1.5, which is cut to a full ring of 1.
  const { progress = 0, target = 0, title } = action;
  return (
    <MovingView motion={place} style={styles.node}>
      {phase === 'fly' && <Drawing {...flyingCircle} />}
      {phase !== 'fly' && (
        <Button accessibilityLabel={title} style={styles.button} onPress={isDone ? () => void startAnimation() : props.onPress}>
          <MovingView motion={body}>
            <KeyframeView frames={phase === 'rest' ? bob : still} millis={BOB_MS} loop style={styles.body}>
              <View style={[styles.ring, isDone && styles.done]}>
                <ProgressRing
                  size={50}
                  value={target > 0 ? Math.min(progress / target, 1) : 0}
                  millis={action.detail?.action_type === 'once' ? 0 : FILL_MS}
                >
                  <Icon icon={actionIconOf(action.type)} size={26} color="white" />
                </ProgressRing>
              </View>
              <Footnote1TextV2 color="white" numberOfLines={1} style={styles.title}>
                {title}
              </Footnote1TextV2>
            </KeyframeView>
          </MovingView>
        </Button>
      )}
    </MovingView>
  );
}

/**
 * `node` lies in the left top corner of the ladder's box, so the translation in `place` is the
 * same as the coordinate counted from that corner.
 */
const styles = StyleSheet.create({
  node: { position: 'absolute', top: 0, left: 0, width: NODE_SIZE, height: NODE_SIZE },
  button: { width: NODE_SIZE, height: NODE_SIZE },
  body: { alignItems: 'center', gap: 4 },
  ring: { borderRadius: 25 },
  done: { boxShadow: '0 0 14px rgba(0,220,202,0.45)' },
  title: { width: 90, textAlign: 'center' },
});
