/*
 * Draws a sheet that slides between two places: offset 0 when open, and low when only its header
 * shows. The parent owns isOpen. A tap or a pull asks for a change through onChange, and the
 * effect then glides the sheet to the place that follows from the new value. During a pull the
 * motion follows the finger directly, without a render.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { DeviceHeight } from '../../../common/components/edges/deviceSize';
import { draggedUpAndDown, dragUpAndDown } from '../../../common/components/gestures/dragUpAndDown';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { Motion, MovingView } from '../../../platform/views/Motion';
import { useLatest } from '../../../platform/views/useLatest';

/** What shows of the sheet while it is down. */
export const HEADER = 72;
/** With the gap below it. */
const ENTRY = 176;
const GLIDE_MS = 300;
/** A finger that moves less than this has tapped. */
const TAP = 6;

interface ClaimSheetProps {
  isOpen: boolean;
  onChange: (isOpen: boolean) => void;
  /** How many entries it has room for. */
  size: number;
  children: ReactNode;
}

/** Rests at the lower edge, and comes up with a tap on its header or a pull at it. */
export function ClaimSheet({ isOpen, onChange, size, children }: ClaimSheetProps) {
  // One entry gives 72 + 176 = 248, of which 176 slide out of sight. On a height of 800 the limit
  // is 640, so four entries, at 776, are cut to it and scroll.
  const height = Math.min(HEADER + ENTRY * size, 0.8 * DeviceHeight);
  const low = height - HEADER;
  // Created once, at the low place, so a sheet that is open from the start still glides up.
  const [motion] = useState(() => new Motion({ translateY: low }));
  const place = isOpen ? 0 : low;

  useEffect(() => void motion.glideTo({ translateY: place }, GLIDE_MS, 'settle'), [motion, place]);

  function letGo(offset: number) {
    // Upward offsets are negative: -40 opens, 40 closes, and -3 is a tap that flips the state.
    const isUp = Math.abs(offset) < TAP ? !isOpen : offset < 0;
    // With isOpen unchanged the effect would not run, so the sheet has to glide back from here.
    if (isUp === isOpen) void motion.glideTo({ translateY: place }, GLIDE_MS, 'settle');
    else onChange(isUp);
  }
  // The handlers are created once and would otherwise keep the place and callbacks of the first
  // render.
  const latest = useLatest({ place, low, letGo });
  const [handlers] = useState(() => {
    let offset = 0;
    return dragUpAndDown({
      start: () => latest.current.place,
      onMove: (translateY) => {
        // Measured before the clamping below, so a pull beyond either end still counts in full.
        offset = translateY - latest.current.place;
        motion.moveTo({ translateY: Math.min(Math.max(translateY, 0), latest.current.low) });
      },
      onLetGo: () => latest.current.letGo(offset),
    });
  });

  return (
    <MovingView motion={motion} style={[styles.sheet, { height }]}>
      <View {...handlers} style={[styles.header, draggedUpAndDown]}>
        <Button accessibilityLabel={isOpen ? '收起新报告' : '查看新报告'} hitSlop={8} onPress={() => onChange(!isOpen)}>
          <Icon icon={isOpen ? IconNames.POP_DEFAULT : IconNames.POP_DOWN} />
        </Button>
      </View>
      <ScrollView contentContainerStyle={styles.entries}>{children}</ScrollView>
    </MovingView>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
  },
  header: { alignItems: 'center', justifyContent: 'center', height: HEADER },
  entries: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
});
