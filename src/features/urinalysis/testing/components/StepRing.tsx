/*
 * Draws a ring that fills clockwise from the top as the progress derived from the status runs from
 * 0 to 1. Two half-width windows clip one turning half circle each, and both share the same
 * progress, so their frames alone decide which half moves when.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../../common/components/theme';
import { Drawing } from '../../../../platform/views/Drawing';
import { KeyframeView, type Frame } from '../../../../platform/views/KeyframeView';
import type { TestStatus } from '../HealthTestRecord';
import { stepProgress } from '../stepProgress';

const SIZE = 28;

/** Each half of the ring turns into its own window, the right one first. */
const turns: Record<'right' | 'left', Frame[]> = {
  right: [
    { at: 0, rotate: 0 },
    { at: 0.5, rotate: 180 },
    { at: 1, rotate: 180 },
  ],
  left: [
    { at: 0, rotate: 0 },
    { at: 0.5, rotate: 0 },
    { at: 1, rotate: 180 },
  ],
};

/**
 * Each arc starts in the half opposite to its window, where it is clipped away, and turns into
 * view. At 0.25 the right one has turned 90 degrees and shows a quarter of the ring, while the
 * left one waits until 0.5.
 */
const arcs = { right: 'M14 27A13 13 0 0 1 14 1', left: 'M14 1A13 13 0 0 1 14 27' };

/** Closes around the current step as its time goes by. */
export function StepRing({ status }: { status: TestStatus }) {
  const { colors } = useTheme();
  const progress = useMemo(() => stepProgress(status), [status]);
  return (
    <View style={[StyleSheet.absoluteFill, styles.ring, { borderColor: colors.white10 }]}>
      {(['left', 'right'] as const).map((side) => (
        <View key={side} style={[styles.window, { [side]: -2 }]}>
          <KeyframeView {...progress} frames={turns[side]} style={[styles.half, { [side]: 0 }]}>
            <Drawing
              body={`<path d="${arcs[side]}" fill="none" stroke="currentColor" stroke-width="2"/>`}
              viewBox={`0 0 ${SIZE} ${SIZE}`}
              color={colors.green}
            />
          </KeyframeView>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { borderWidth: 2, borderRadius: SIZE / 2 },
  window: { position: 'absolute', top: -2, width: SIZE / 2, height: SIZE, overflow: 'hidden' },
  half: { position: 'absolute', width: SIZE, height: SIZE },
});
