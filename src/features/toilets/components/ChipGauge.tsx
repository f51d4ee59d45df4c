/*
 * Draws a chip box as a track with a fill inside it. fillState picks the colours, fillRatio and
 * fillLength the length of the fill, and the kind sets size and direction.
 */
import { StyleSheet, View } from 'react-native';

import { resolveColor, useTheme } from '../../../common/components/theme';
import { fillLength, fillRatio, fillState, type FillState } from '../chipFill';
import type { Dipstick } from '../toiletRecords';

/**
 * Without a fill colour no inner bar is drawn, as for an empty slot.
 */
type Look = [track: string, fill?: string];

const BAD: Look = ['#FF6D6B1A', 'alert'];
const EMPTY: Look = ['gray10'];
const SHARED = { empty: EMPTY, expired: BAD, usedUp: BAD };

/** A card's gauge lies, that of the toilet's own page stands, and so does that of a single slot. */
const KINDS: Record<'lying' | 'standing' | 'slot', { length: number; thickness: number; looks: Record<FillState, Look> }> = {
  lying: { length: 36, thickness: 8, looks: { ...SHARED, low: ['#F7F9FC', 'sub'], normal: ['#F0F2F6', 'main2'] } },
  slot: { length: 38, thickness: 12, looks: { ...SHARED, low: ['#F0F2F6', 'sub'], normal: ['#F0F2F6', 'main2'] } },
  standing: { length: 38, thickness: 12, looks: { ...SHARED, low: ['#FABF5A1A', 'urineMain'], normal: ['#F0F2F6', 'main'] } },
};

interface ChipGaugeProps {
  kind: keyof typeof KINDS;
  chip?: Dipstick;
  length?: number;
}

/** Its length tells how many chips are left, its colour how they are. */
export function ChipGauge({ kind, chip, length = KINDS[kind].length }: ChipGaugeProps) {
  const theme = useTheme();
  const { thickness, looks } = KINDS[kind];
  const [track, fill] = looks[fillState(chip)];
  // Track and fill share this style, so their thickness and rounding match; only the side that
  // grows depends on the kind.
  const bar = (along: number, color: string) => ({
    ...(kind === 'lying' ? { width: along, height: thickness } : { width: thickness, height: along }),
    borderRadius: thickness / 2,
    backgroundColor: resolveColor(theme, color),
  });
  // A standing gauge with 4 of 30 chips has a track of 38 and a fill of 38 × 0.2 = 7.6.
  return (
    <View style={[styles.track, bar(length, track)]}>
      {fill && <View style={bar(fillLength(fillRatio(chip), length), fill)} />}
    </View>
  );
}

/**
 * The track is a column, so flex-end makes a standing fill rise from the bottom.
 */
const styles = StyleSheet.create({ track: { justifyContent: 'flex-end', overflow: 'hidden' } });
